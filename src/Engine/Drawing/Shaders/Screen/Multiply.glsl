// _Color reaches the pixels as the tint.
void main()
{
    vec4 color = texture(_MainTex, uv);
    result = vec4(color.rgb * tint.rgb, color.a);
}
