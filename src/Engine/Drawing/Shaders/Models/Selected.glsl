// Light runs repeatedly along the edges of a selected figure.
uniform float _Outline = 1.0;

void main()
{
    float edge = 1.0 - max(dot(normalize(normal), normalize(eye - place)), 0.0);
    float beat = 0.65 + 0.35 * sin(_Time * 6.0);
    result = seen(shaded(painted(), paint.a) * 1.06 + vec3(1.0, 0.82, 0.40) * (smoothstep(0.35, 0.85, edge) * beat));
}
