// uv2 runs from -1 to 1 across the circle.
void main()
{
    float distance = length(uv2);
    result = texture(_MainTex, uv) * tint * clamp((1.0 - distance) / fwidth(distance), 0.0, 1.0);
}
