uniform vec4 _Faces[24]; // the middle of each face in the picture, from 0 to 1, and 1 / half of its width and height
uniform vec4 _Depths[24]; // how far away it is
uniform vec4 _Range; // the distance of the nearest face, and how much farther away the last one is

// How strong effects may be at each place of the picture: thin where they would hide a face, so that the body below it shows through, too.
// The second value is how far away that fighter is within the range: what lies behind him hides nothing.
void main()
{
    float face = 2.1;
    float body = 1.0;
    float closest = 1e9;
    float depth = _Range.x;
    for (int i = 0; i < 24 && _Faces[i].z > 0.0; i++)
    {
        vec2 from = (uv - _Faces[i].xy) * _Faces[i].zw;
        float toFace = dot(from, from);
        face = min(face, toFace);
        from = (from + vec2(0.0, 1.9)) * vec2(1.1, 0.8);
        float toBody = dot(from, from);
        body = min(body, toBody);
        float near = min(toFace, toBody);
        if (near < closest)
        {
            closest = near;
            depth = _Depths[i].x;
        }
    }
    result = vec4(min(mix(0.12, 1.0, smoothstep(1.0, 2.1, face)), mix(0.42, 1.0, smoothstep(0.3, 1.0, body))), (depth - _Range.x) / _Range.y, 0.0, 1.0);
}
