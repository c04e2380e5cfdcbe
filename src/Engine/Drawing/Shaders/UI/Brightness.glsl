uniform float _Ins = 1.0;

void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    result = vec4(min(color.rgb * _Ins, vec3(color.a)), color.a);
}
