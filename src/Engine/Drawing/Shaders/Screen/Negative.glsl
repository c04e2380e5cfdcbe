uniform float _M = 1.0;

void main()
{
    vec4 color = texture(_MainTex, uv);
    result = vec4(mix(color.rgb, color.a - color.rgb, _M), color.a);
}
