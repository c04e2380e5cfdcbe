// One painted sky on its way to the next. The new light comes up from the horizon, so that night and day never mix to grey over the whole of it.
uniform sampler2D _MainTex;
uniform sampler2D _Next;
uniform float _Share;

void main()
{
    float come = smoothstep(0.0, 1.0, _Share * 1.7 - uv.y * 0.7);
    result = vec4(mix(texture(_MainTex, uv).rgb, texture(_Next, uv).rgb, come), 1.0);
}
