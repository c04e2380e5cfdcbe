// Flashes when the figure is hit. It lights up in its own colours and pales only at its edge, so that a team that is hit stays a team.
uniform float _Blow = 0.3;
uniform float _Outline = 1.0;

void main()
{
    vec3 color = min(shaded(painted(), paint.a), 1.0);
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    color += color * (1.0 - color) * _Blow;
    result = seen(mix(color, vec3(1.0, 0.93, 0.85), 0.9 * _Blow * edge * edge));
}
