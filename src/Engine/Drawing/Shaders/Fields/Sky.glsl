// The painted sky, wherever nothing else was drawn.
uniform vec4 _View; // maps screen -1..1 to the painting: width and height, then centre
uniform vec4 _Low = vec4(0.0); // what colours it at the horizon, and how much
uniform vec4 _High = vec4(0.0); // what colours it above
uniform vec4 _Haze = vec4(0.0); // what softens all of it, and how much

void main()
{
    vec2 at = spot.xy * _View.xy + _View.zw;
    float height = clamp(at.y, 0.002, 0.998);
    float low = 1.0 - height;
    vec3 color = texture(_MainTex, vec2(at.x, height)).rgb;
    if (_Low.a > 0.0)
    {
        vec3 tone = mix(_High.rgb, _Low.rgb, clamp(1.5 - 2.0 * height, 0.0, 1.0));
        // Its darker parts turn to night, where gold would turn to mud.
        color = mix(color, mix(vec3(0.15, 0.14, 0.32), tone, min(0.2 + sqrt(dot(color, vec3(0.30, 0.59, 0.11))), 1.0)), _Low.a);
    }
    result = vec4(glowing(mix(color, _Haze.rgb, _Haze.a), low * low), 1.0);
}
