// The outline. It has no discard, so that pixels behind the model are rejected before they are shaded.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);

void main()
{
    result = seen(mix(outlined(), _Flash.rgb, _Flash.a * 0.6)) * clear();
}
