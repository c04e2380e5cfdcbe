void main()
{
    // An alpha of 0 makes the premultiplied blend additive.
    result = vec4((texture(_MainTex, uv) * tint).rgb, 0.0);
}
