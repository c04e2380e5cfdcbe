// The usual look where the material has no texture, lit at its corners only. They lie so close together that hardly anyone sees it, and a processor
// that draws has far less to do.
in vec4 lit;
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Wind = vec4(0.0);

void main()
{
    result = lit;
}
