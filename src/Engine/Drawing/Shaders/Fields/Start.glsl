#version 330
in vec3 spot;
in vec3 place;
uniform sampler2D _MainTex;
uniform vec4 _Glow = vec4(0.0); // what glows on it, and how strongly
out vec4 result;

vec3 glowing(vec3 color, float near)
{
    return mix(color, _Glow.rgb * (0.35 + 0.75 * color), _Glow.a * near);
}
