// An effect that lies on the ground, where it hides nobody, so that it is whole everywhere.
#include World/Painted

void main()
{
    vec4 color = texture(_MainTex, uv);
    result = vec4(painted(color, max(2.0 * color.r - color.a, 0.0)), color.a * tint.a * (1.0 - uv2.x));
}
