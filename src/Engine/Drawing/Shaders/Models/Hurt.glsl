// Flashes when the figure is hit.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.3);
uniform float _Outline = 1.0;

void main()
{
    result = seen(mix(shaded(painted(), paint.a), _Flash.rgb, _Flash.a));
}
