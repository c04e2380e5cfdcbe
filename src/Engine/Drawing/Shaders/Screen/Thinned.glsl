uniform vec4 _Faces[24]; // the middle of each face in the picture, from 0 to 1, and 1 / half of its width and height
uniform vec4 _Depths[24]; // how far away it is, and 1 for a giant's
uniform vec4 _Range; // the distance of the nearest face, and how much farther away the last one is

// How strong effects may be at each place of the picture: thin where they would hide a face, so that the body below it shows through, too.
// A giant's body is broad and struck by everybody, so that it would look like coloured glass. There only leading effects are seen, and whole: the third
// value is their strength.
// The second value is how far away that fighter is within the range: what lies behind him hides nothing.
void main()
{
    float face = 2.1;
    float body = 1.0;
    float giant = 1.0;
    float closest = 1e9;
    float depth = _Range.x;
    for (int i = 0; i < 24 && _Faces[i].z > 0.0; i++)
    {
        vec2 from = (uv - _Faces[i].xy) * _Faces[i].zw;
        float toFace = dot(from, from);
        face = min(face, toFace);
        bool isGiant = _Depths[i].y > 0.0;
        from = isGiant ? (from + vec2(0.0, 2.7)) * vec2(0.75, 0.5) : (from + vec2(0.0, 1.9)) * vec2(1.1, 0.8);
        float toBody = dot(from, from);
        if (isGiant)
            giant = min(giant, toBody);
        else
            body = min(body, toBody);
        float near = min(toFace, toBody);
        if (near < closest)
        {
            closest = near;
            depth = _Depths[i].x;
        }
    }
    float leading = min(mix(0.12, 1.0, smoothstep(1.0, 2.1, face)), mix(0.42, 1.0, smoothstep(0.3, 1.0, body)));
    result = vec4(min(leading, mix(0.15, 1.0, smoothstep(0.5, 1.0, giant))), (depth - _Range.x) / _Range.y, leading, 1.0);
}
