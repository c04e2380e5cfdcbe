// Burns away in patches as its power grows from 0 to 1.
uniform float _Outline = 1.0;
uniform float _DissolvePower = 0.0;
uniform vec4 _Fire = vec4(1.0, 0.55, 0.15, 1.0);

void main()
{
    float left = cloud(spot * 2.0) - _DissolvePower * 1.1;
    if (_DissolvePower > 0.0 && left < 0.0)
        discard;
    vec3 color = shaded(painted(), paint.a);
    result = seen(mix(color, _Fire.rgb, smoothstep(0.10, 0.0, left) * step(0.001, _DissolvePower)));
}
