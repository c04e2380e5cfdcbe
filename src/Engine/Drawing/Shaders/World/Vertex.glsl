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
out vec3 clearest;
flat out vec3 ground; // times a place in the picture and 1, this is the depth of the ground there

const float ABOVE_GROUND = 0.1; // above all that lies on it

void main()
{
    vec4 mixed = color * _Color;
    tint = vec4(mixed.rgb * mixed.a, mixed.a);
    // Between the tint and white lies its clearest tone, and reds glow through orange as flames do: a plain mix would be chalky.
    vec3 clear = tint.rgb * tint.a / max(max(tint.r, tint.g), max(tint.b, 0.001));
    clear.g += 0.4 * max(clear.r - max(clear.g, clear.b), 0.0);
    clearest = 2.0 * clear - tint.rgb - tint.a;
    uv = place;
    uv2 = place2;
    gl_Position = _Matrix * vec4(point, 1.0);
    seen = gl_Position.xyw;
    ground = vec3(0.0, 0.0, 1.0);
    if (vec3(_Matrix[0][3], _Matrix[1][3], _Matrix[2][3]) != vec3(0.0)) // The UI, which has no perspective, has no ground either.
    {
        vec4 plane = vec4(0.0, 1.0, 0.0, -ABOVE_GROUND) * inverse(_Matrix);
        ground = vec3(0.0, 0.0, 0.5) - 0.5 * plane.xyw / plane.z;
    }
}
