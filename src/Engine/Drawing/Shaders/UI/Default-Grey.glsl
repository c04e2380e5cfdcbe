void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    result = vec4(vec3(grey(color.rgb)), color.a);
}
