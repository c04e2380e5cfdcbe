// The usual look of figures and things; alpha of the flash tells how much of it shows.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _Outline = 1.0;
uniform vec4 _Wind = vec4(0.0);

void main()
{
    result = seen(mix(shaded(painted(), paint.a), _Flash.rgb, _Flash.a));
}
