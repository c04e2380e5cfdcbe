// Glows at its edge when the figure is hit. Face and clothes keep their colours.
uniform float _Blow = 0.3;
uniform float _Outline = 1.0;

void main()
{
    vec3 color = min(shaded(painted(), paint.a), 1.0);
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    result = seen(mix(color, vec3(1.0, 0.55, 0.18), min(3.0 * _Blow * edge, 1.0) * edge * (1.0 - 0.6 * bare())));
}
