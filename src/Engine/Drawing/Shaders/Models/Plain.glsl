// The usual look where the material has no texture. Software drivers pay for a texture even in a branch that is never taken.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Wind = vec4(0.0);

void main()
{
    result = seen(shaded(paint.rgb, paint.a));
}
