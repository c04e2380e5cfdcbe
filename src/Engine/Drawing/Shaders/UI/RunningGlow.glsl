void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    color.rgb += color.a * vec3(1.0, 0.9, 0.6) * (band(2.0, 0.3) * 0.5 + 0.1 + 0.1 * sin(_Time * 3.0));
    result = min(color, vec4(color.a));
}
