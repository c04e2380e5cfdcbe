uniform float _AlphaValue = 1.0;

void main()
{
    result = texture(_MainTex, uv) * tint * _AlphaValue;
}
