in vec3 seen;
uniform vec4 _Faces[24]; // the middle of each face in the picture, and 1 / half of its width and height

// Effects are thin where they would hide a face.
float thinned()
{
    float way = 1.0;
    for (int i = 0; i < 24 && _Faces[i].z > 0.0; i++)
    {
        vec2 from = (seen.xy / seen.z - _Faces[i].xy) * _Faces[i].zw;
        way = min(way, dot(from, from));
    }
    return mix(0.25, 1.0, smoothstep(0.45, 1.0, way));
}

// uv2 holds two flags: additive blending, and colourising, which turns dark greys into shades of the tint and keeps white.
void main()
{
    vec4 color = texture(_MainTex, uv);
    float light = max(2.0 * color.r - color.a, 0.0);
    vec3 painted = tint.rgb * (min(2.0 * color.r, color.a) - light) + tint.a * light;
    result = vec4(mix(color.rgb * tint.rgb, painted, uv2.y), color.a * tint.a * (1.0 - uv2.x)) * thinned();
}
