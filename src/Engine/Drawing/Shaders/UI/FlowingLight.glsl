// A band of light runs over the picture while it is visible.
uniform float _Visibility = 1.0;
uniform float _RaisedValue = 0.17;
uniform vec4 _FlashColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _FlashSpeedX = 2.0;

void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    color.rgb += color.a * _FlashColor.rgb * band(_FlashSpeedX, 0.25) * _RaisedValue * 3.0 * _Visibility;
    result = min(color, vec4(color.a));
}
