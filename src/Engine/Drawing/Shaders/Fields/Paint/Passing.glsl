// One painted sky on its way to the next.
uniform sampler2D _MainTex;
uniform sampler2D _Next;
uniform float _Share;

void main()
{
    result = vec4(mix(texture(_MainTex, uv).rgb, texture(_Next, uv).rgb, _Share), 1.0);
}
