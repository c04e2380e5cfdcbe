#version 330
// The default vertex shader. Vertex colours are not premultiplied.
layout(location = 0) in vec3 point;
layout(location = 1) in vec4 color;
layout(location = 2) in vec2 place;
layout(location = 3) in vec2 place2;
uniform mat4 _Matrix;
uniform vec4 _Color;
out vec4 tint;
out vec2 uv;
out vec2 uv2;
out vec3 seen; // where the point is in the picture, from -1 to 1; to be divided by z

void main()
{
    vec4 mixed = color * _Color;
    tint = vec4(mixed.rgb * mixed.a, mixed.a);
    uv = place;
    uv2 = place2;
    gl_Position = _Matrix * vec4(point, 1.0);
    seen = gl_Position.xyw;
}
