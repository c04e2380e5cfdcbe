// The outline: a deep tone of the colour that it surrounds.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _DissolvePower = 0.0;

void main()
{
    if (_DissolvePower > 0.0 && cloud(spot * 2.0) < _DissolvePower * 1.1)
        discard;
    vec3 color = paint.rgb * _Color.rgb;
    color = color * color * vec3(0.34, 0.26, 0.34) + vec3(0.05, 0.03, 0.07);
    result = seen(mix(color, _Flash.rgb, _Flash.a * 0.6));
}
