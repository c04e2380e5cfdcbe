void main()
{
    // No alpha of its own: the light is added to what is there.
    result = vec4((texture(_MainTex, uv) * tint).rgb, 0.0);
}
