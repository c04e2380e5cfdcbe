// Gilded: gold shines along the edges, while face and clothes keep enough of their colours to tell who it is.
uniform float _Outline = 1.0;

void main()
{
    vec3 base = painted();
    float edge = 1.0 - max(dot(normalize(normal), normalize(eye - place)), 0.0);
    vec3 gold = mix(vec3(0.80, 0.48, 0.14), vec3(1.0, 0.86, 0.42), smoothstep(0.05, 0.85, grey(base)));
    vec3 color = shaded(mix(base, gold, 0.12 + 0.88 * smoothstep(0.25, 0.75, edge)), mix(paint.a, 0.95, edge));
    result = seen(color + vec3(0.45, 0.32, 0.10) * (edge * edge));
}
