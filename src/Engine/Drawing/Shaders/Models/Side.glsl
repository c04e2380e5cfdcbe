// A line in the colour of a fighter's side around his whole body. It lies behind the body, so that none runs between its parts.
in vec4 inked;
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Side = vec4(0.0);

void main()
{
    result = inked;
}
