// What the picture is multiplied by, halved: _Color, which reaches the pixels as the tint, and around the centre a light as well.
uniform vec4 _Light = vec4(1.0);
uniform vec4 _Center = vec4(0.5, 0.5, 1.0, 0.0); // z: the picture's width for each height

void main()
{
    vec2 way = (uv - _Center.xy) * vec2(_Center.z, 1.0);
    float near = exp(-dot(way, way) * 9.0);
    result = vec4(0.5 * tint.rgb * mix(vec3(1.0), _Light.rgb, near), 0.5);
}
