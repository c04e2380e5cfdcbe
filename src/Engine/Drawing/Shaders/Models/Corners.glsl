// The usual look where the material has no texture, lit at its corners only. They lie so close together that hardly anyone sees it, and a processor
// that draws has far less to do.
in vec3 lit;
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Wind = vec4(0.0);

void main()
{
    float alpha = _AlphaValue * _Color.a;
    result = vec4(mix(lit, _Flash.rgb, _Flash.a) * (lighting() * alpha), alpha);
}
