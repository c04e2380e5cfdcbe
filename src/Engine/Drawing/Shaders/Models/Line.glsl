// The outline. It has no discard, so that pixels behind the model are rejected before they are shaded.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Side = vec4(0.0); // the colour of a fighter's side, as strong as its alpha

// The line of a translucent body stays clear.
void main()
{
    result = seen(mix(mix(outlined(), _Side.rgb, _Side.a), _Flash.rgb, _Flash.a * 0.6)) * min(1.6, 1.0 / (_AlphaValue * _Color.a));
}
