// Enclosed in ice that grows with its power.
uniform float _Outline = 1.0;
uniform float _FreezePower = 1.0;

void main()
{
    vec3 base = painted();
    float frost = cloud(spot * 3.0);
    vec3 ice = mix(vec3(0.52, 0.78, 0.98), vec3(0.93, 0.98, 1.0), smoothstep(0.45, 0.62, frost));
    float thick = _FreezePower * (1.0 - 0.6 * bare());
    vec3 color = shaded(mix(base, ice, thick * (0.62 + 0.25 * frost)), mix(paint.a, 1.0, thick));
    float edge = 1.0 - max(dot(normalize(normal), normalize(eye - place)), 0.0);
    result = seen(color + vec3(0.35, 0.50, 0.60) * (edge * edge * _FreezePower));
}
