// The outline. It has no discard, so that pixels behind the model are rejected before they are shaded.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);

// The line of a translucent body stays clear.
void main()
{
    result = seen(mix(outlined(), _Flash.rgb, _Flash.a * 0.6)) * min(1.6, 1.0 / (_AlphaValue * _Color.a));
}
