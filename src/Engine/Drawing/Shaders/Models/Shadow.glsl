// Draws shadow casters into the ground's shadow texture.
uniform float _Strength = 1.0;

void main()
{
    result = vec4(_Strength);
}
