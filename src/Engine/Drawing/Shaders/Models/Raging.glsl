// A boss, lit at each pixel.
#include Models/Rage

void main()
{
    result = seen(raged(shaded(painted(), paint.a)));
}
