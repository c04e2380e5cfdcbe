// The painted sky, wherever nothing else was drawn.
uniform vec4 _View; // maps screen -1..1 to the painting: width and height, then centre

void main()
{
    vec2 at = spot.xy * _View.xy + _View.zw;
    float low = 1.0 - clamp(at.y, 0.0, 1.0);
    result = vec4(glowing(texture(_MainTex, vec2(at.x, clamp(at.y, 0.002, 0.998))).rgb, low * low), 1.0);
}
