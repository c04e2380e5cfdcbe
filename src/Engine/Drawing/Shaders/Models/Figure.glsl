// The default shader of figures and scenery. The alpha of _Flash is the strength of the flash.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _Outline = 1.0;
uniform float _Before = 0.0;
uniform vec4 _Wind = vec4(0.0);

void main()
{
    result = seen(shaded(painted(), paint.a));
}
