// A boss who is lit at his corners only, like everybody else whom a processor draws.
in vec4 lit;
uniform vec4 _Wind = vec4(0.0);
#include Models/Rage

void main()
{
    result = vec4(raged(lit.rgb), lit.a);
}
