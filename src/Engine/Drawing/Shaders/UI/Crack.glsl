// Light breaks out of cracks; its factor runs from 0 to about 10.
uniform float _LightFactor = 0.0;

void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    float crack = 1.0 - smoothstep(0.0, 0.05, abs(cloud(uv2 * 7.0) - 0.5));
    color.rgb += color.a * vec3(1.0, 0.85, 0.5) * _LightFactor * (crack * 0.25 + 0.03);
    result = min(color, vec4(color.a));
}
