in vec3 seen;
flat in vec3 ground;
uniform vec4 _Faces[24]; // the middle of each face in the picture, and 1 / half of its width and height

// Effects are thin where they would hide a face, and let the body below it show through.
float thinned()
{
    float face = 2.1;
    float body = 1.0;
    for (int i = 0; i < 24 && _Faces[i].z > 0.0; i++)
    {
        vec2 from = (seen.xy / seen.z - _Faces[i].xy) * _Faces[i].zw;
        face = min(face, dot(from, from));
        from = (from + vec2(0.0, 1.9)) * vec2(1.1, 0.8);
        body = min(body, dot(from, from));
    }
    return min(mix(0.12, 1.0, smoothstep(1.0, 2.1, face)), mix(0.42, 1.0, smoothstep(0.3, 1.0, body)));
}

// Where an effect would sink into the ground, it lies on it instead of ending in a hard edge.
// uv2 holds two flags: additive blending, and colourising, which turns dark greys into shades of the tint and keeps white.
// Between the tint and white lies its clearest tone, and reds glow through orange as flames do: a plain mix would be chalky.
void main()
{
    vec4 color = texture(_MainTex, uv);
    if (color.a == 0.0) // Most of a ring or a stroke is empty, and looking for faces there would take time.
        discard;
    float light = max(2.0 * color.r - color.a, 0.0);
    vec3 painted = tint.rgb * (min(2.0 * color.r, color.a) - light) + tint.a * light;
    vec3 clear = tint.rgb * tint.a / max(max(tint.r, tint.g), max(tint.b, 0.001));
    clear.g += 0.4 * max(clear.r - max(clear.g, clear.b), 0.0);
    painted += (2.0 * clear - tint.rgb - tint.a) * light * (1.0 - light / max(color.a, 0.001));
    result = vec4(mix(color.rgb * tint.rgb, painted, uv2.y), color.a * tint.a * (1.0 - uv2.x)) * thinned();
    gl_FragDepth = min(gl_FragCoord.z, dot(ground, vec3(seen.xy / seen.z, 1.0)));
}
