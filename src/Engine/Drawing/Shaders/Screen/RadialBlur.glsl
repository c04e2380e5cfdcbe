uniform float _CenterX = 0.5;
uniform float _CenterY = 0.5;
uniform float _Strength = 1.0;

void main()
{
    vec2 step = (uv - vec2(_CenterX, _CenterY)) * _Strength * 0.02;
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 8; i++)
        sum += texture(_MainTex, uv - step * float(i));
    result = sum / 8.0;
}
