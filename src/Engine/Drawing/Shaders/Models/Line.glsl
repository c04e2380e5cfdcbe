// The outline. It has no discard, so that pixels behind the model are rejected before they are shaded.
in vec4 inked;
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);

void main()
{
    result = inked;
}
