// Turned to stone.
uniform float _Outline = 1.0;

void main()
{
    result = seen(shaded(vec3(grey(painted()) * 0.8 + 0.12) * vec3(0.96, 0.98, 1.04), paint.a * 0.3));
}
