// center holds the wave's place, its amplitude and its range; Power makes its front steeper.
uniform float Power = 10.0;
uniform vec4 center = vec4(0.5, 0.5, 0.0, 0.1);

void main()
{
    vec2 way = uv - center.xy;
    float distance = max(length(way), 0.0001);
    float front = exp(-abs(distance - center.w) * Power) * (center.z + 0.05) * step(0.0001, center.w);
    result = texture(_MainTex, uv - way / distance * front);
}
