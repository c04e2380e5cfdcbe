// What throws a shadow, as the ground's shadow picture needs it.
void main()
{
    result = vec4(1.0);
}
