// Burns away in patches as its power grows from 0 to 1.
uniform float _DissolvePower = 0.0;

void main()
{
    float left = cloud(uv2 * 9.0) * 0.7 + cloud(uv2 * 25.0) * 0.3 - _DissolvePower * 1.1 + 0.05;
    vec4 color = texture(_MainTex, uv) * tint;
    float fire = smoothstep(0.12, 0.0, left) * step(0.001, _DissolvePower);
    color.rgb = mix(color.rgb, vec3(1.0, 0.55, 0.15) * color.a, fire);
    result = color * smoothstep(0.0, 0.02, left);
}
