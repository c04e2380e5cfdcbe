uniform vec4 _WaveColor = vec4(1.0, 1.0, 1.0, 1.0);
in float away;

void main()
{
    vec4 color = texture(_MainTex, uv);
    result = vec4(color.rgb + _WaveColor.rgb * away, color.a);
}
