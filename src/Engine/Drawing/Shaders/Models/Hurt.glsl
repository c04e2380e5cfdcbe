// Flashes when the figure is hit. It lights up in its own colours and white only at its edge, so that a team that is hit stays a team.
uniform float _Blow = 0.3;
uniform float _Outline = 1.0;

void main()
{
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    result = seen(shaded(painted(), paint.a) * (1.0 + 0.3 * _Blow) + vec3(1.0, 0.93, 0.85) * (0.9 * _Blow * edge * edge));
}
