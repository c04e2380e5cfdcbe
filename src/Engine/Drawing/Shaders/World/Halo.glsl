// Light that stands on the ground behind somebody. Like other light it is cut off by the ground, so it fades towards where that would show as an edge.
in vec3 seen;
flat in vec3 ground;

void main()
{
    vec4 color = texture(_MainTex, uv);
    float light = max(2.0 * color.r - color.a, 0.0);
    // How far behind it the ground is, as a share of the way there.
    float free = (dot(ground, vec3(seen.xy / seen.z, 1.0)) - gl_FragCoord.z) / (1.0 - gl_FragCoord.z);
    result = vec4(tint.rgb * min(2.0 * color.r, color.a) + 0.25 * tint.a * light, 0.0) * smoothstep(0.0, 0.25, free);
}
