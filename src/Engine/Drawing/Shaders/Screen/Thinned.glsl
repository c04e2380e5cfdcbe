uniform vec4 _Faces[24]; // the middle of each face in the picture, from 0 to 1, and 1 / half of its width and height

// How strong effects may be at each place of the picture: thin where they would hide a face, so that the body below it shows through, too.
void main()
{
    float face = 2.1;
    float body = 1.0;
    for (int i = 0; i < 24 && _Faces[i].z > 0.0; i++)
    {
        vec2 from = (uv - _Faces[i].xy) * _Faces[i].zw;
        face = min(face, dot(from, from));
        from = (from + vec2(0.0, 1.9)) * vec2(1.1, 0.8);
        body = min(body, dot(from, from));
    }
    result = vec4(vec3(min(mix(0.12, 1.0, smoothstep(1.0, 2.1, face)), mix(0.42, 1.0, smoothstep(0.3, 1.0, body)))), 1.0);
}
