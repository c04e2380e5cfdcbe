// uv2 holds two flags: additive blending, and colourising, which turns dark greys into shades of the tint and keeps white.
void main()
{
    vec4 color = texture(_MainTex, uv);
    float light = max(2.0 * color.r - color.a, 0.0);
    vec3 painted = tint.rgb * (min(2.0 * color.r, color.a) - light) + tint.a * light;
    result = vec4(mix(color.rgb * tint.rgb, painted, uv2.y), color.a * tint.a * (1.0 - uv2.x));
}
