// One painted sky on its way to the next. The new light comes up from the horizon, so that night and day never mix to grey over the whole of it.
uniform sampler2D _MainTex;
uniform sampler2D _Next;
uniform vec4 _Orb;
uniform vec4 _NextOrb;
uniform float _Share;

void main()
{
    float come = smoothstep(0.0, 1.0, _Share * 1.7 - uv.y * 0.7);
    vec4 now = texture(_MainTex, uv);
    vec4 next = texture(_Next, uv);
    vec3 color = mix(now.rgb, next.rgb, come);
    // A sun or moon fades before the next one shows, so that no sky has two.
    color = mix(color, _Orb.rgb, now.a * smoothstep(0.4, 0.0, come));
    color = mix(color, _NextOrb.rgb, next.a * smoothstep(0.6, 1.0, come));
    result = vec4(color, 1.0);
}
