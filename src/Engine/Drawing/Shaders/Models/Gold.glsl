// Cast in gold.
uniform float _Outline = 1.0;

void main()
{
    float tone = grey(painted());
    vec3 gold = mix(vec3(0.62, 0.34, 0.10), vec3(1.0, 0.86, 0.42), smoothstep(0.05, 0.85, tone));
    result = seen(shaded(gold, 0.95));
}
