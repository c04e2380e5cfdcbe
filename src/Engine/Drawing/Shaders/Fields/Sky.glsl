// The painted sky, wherever nothing else was drawn.
uniform vec4 _View; // maps screen -1..1 to the painting: width and height, then centre
uniform vec4 _Low; // what colours it at the horizon, and how much
uniform vec4 _High; // what colours it above

void main()
{
    vec2 at = spot.xy * _View.xy + _View.zw;
    float height = clamp(at.y, 0.002, 0.998);
    float low = 1.0 - height;
    vec3 color = texture(_MainTex, vec2(at.x, height)).rgb;
    if (_Low.a > 0.0)
    {
        vec3 tone = mix(_High.rgb, _Low.rgb, clamp(1.5 - 2.0 * height, 0.0, 1.0));
        color = mix(color, tone * (0.2 + sqrt(dot(color, vec3(0.30, 0.59, 0.11)))), _Low.a);
    }
    result = vec4(glowing(color, low * low), 1.0);
}
