// A ring of radius R, width P and strength Q pushes the picture outwards.
uniform vec4 _RPQ;
uniform vec4 _Center = vec4(0.5, 0.5, 0.0, 0.0);

void main()
{
    vec2 way = uv - _Center.xy;
    float distance = max(length(way), 0.0001);
    float ring = max(0.0, 1.0 - abs(distance - _RPQ.x) / max(_RPQ.y, 0.0001));
    result = texture(_MainTex, uv - way / distance * ring * _RPQ.z);
}
