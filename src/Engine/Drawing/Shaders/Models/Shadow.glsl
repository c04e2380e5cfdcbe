// Draws shadow casters into the ground's shadow texture.
void main()
{
    result = vec4(1.0);
}
