// Gilded: gold shines along the edges of all that is worn.
uniform float _Outline = 1.0;

void main()
{
    vec3 base = painted();
    float edge = 1.0 - max(dot(normalize(normal), normalize(eye - place)), 0.0);
    float gilded = smoothstep(0.4, 0.8, edge) * (1.0 - bare());
    vec3 color = shaded(base, mix(paint.a, 0.95, gilded));
    result = seen(mix(color, vec3(1.0, 0.80, 0.32), 0.85 * gilded));
}
