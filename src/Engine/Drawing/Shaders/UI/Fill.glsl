// Filled from below up to a value of 0 to 1, with a brighter rim that rocks like a liquid.
uniform float _Value = 1.0;

void main()
{
    float level = _Value + 0.01 * sin(uv2.x * 14.0 + _Time * 3.0) * step(0.001, _Value) * step(_Value, 0.999);
    vec4 color = texture(_MainTex, uv) * tint;
    color.rgb += color.a * 0.35 * smoothstep(0.04, 0.0, level - uv2.y) * step(_Value, 0.999);
    result = color * step(uv2.y, level);
}
