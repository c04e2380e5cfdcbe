// Draws a map location: grey while locked, with a rising light when there is something to claim.
uniform int _Gray = 0;
uniform int _Flow_Light = 0;
uniform float _ColorSpeed = 0.0;
uniform float _FlashSpeedY = 0.0;

void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    if (_Gray == 1)
        color.rgb = vec3(grey(color.rgb));
    if (_Flow_Light == 1)
    {
        float way = fract(_Time * _FlashSpeedY * 0.1) * 1.6 - 0.3;
        float light = max(0.0, 1.0 - abs(uv2.y - way) * 5.0) + 0.15 * (1.0 + sin(_Time * _ColorSpeed * 2.0));
        color.rgb += color.a * vec3(1.0, 0.9, 0.6) * light * 0.5;
    }
    result = min(color, vec4(color.a));
}
