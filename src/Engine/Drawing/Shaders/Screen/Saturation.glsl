uniform float _Saturation = 1.0;
uniform float _R = 0.22;
uniform float _G = 0.707;
uniform float _B = 0.071;

void main()
{
    vec4 color = texture(_MainTex, uv);
    result = vec4(mix(vec3(dot(color.rgb, vec3(_R, _G, _B))), color.rgb, _Saturation), color.a);
}
