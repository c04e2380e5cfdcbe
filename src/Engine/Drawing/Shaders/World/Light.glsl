// Light that fills much of the picture, such as rays in the sky. Unlike an effect's, its picture is cut off by the ground, so that a card needn't draw
// what bodies hide. Its colour stays clear also where it is brightest.
void main()
{
    vec4 color = texture(_MainTex, uv);
    float light = max(2.0 * color.r - color.a, 0.0);
    result = vec4(tint.rgb * min(2.0 * color.r, color.a) + 0.25 * tint.a * light, 0.0);
}
