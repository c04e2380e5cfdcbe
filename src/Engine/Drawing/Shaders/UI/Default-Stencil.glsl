void main()
{
    result = texture(_MainTex, uv) * tint;
    if (result.a < 0.5)
        discard;
}
