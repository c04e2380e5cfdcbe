#version 330
// The vertex shader of effects, whose points lie in the world. Vertex colours are not premultiplied.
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

noperspective out float ground; // the depth of the ground that the picture would show here

const float ABOVE_GROUND = 0.04;

void main()
{
    vec4 mixed = color * _Color;
    tint = vec4(mixed.rgb * mixed.a, mixed.a);
    uv = place;
    uv2 = place2;
    gl_Position = _Matrix * vec4(point, 1.0);
    seen = gl_Position.xyw;
    ground = 1.0;
    if (_Matrix[2][3] != 0.0) // The UI has no perspective, and no ground.
    {
        vec4 plane = vec4(0.0, 1.0, 0.0, -ABOVE_GROUND) * inverse(_Matrix);
        ground = -0.5 * dot(plane.xyw, gl_Position.xyw) / (plane.z * gl_Position.w) + 0.5;
    }
}
