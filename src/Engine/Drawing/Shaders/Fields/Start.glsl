#version 330
in vec3 spot;
in vec3 place;
uniform sampler2D _MainTex;
uniform vec4 _Gloom = vec4(0.0); // the light that is left, and how far it replaces that of the mood
uniform vec4 _Glow = vec4(0.0); // what glows in it, and how strongly
uniform vec4 _Hearth = vec4(0.0); // the x and z from which it glows, and 1 / its squared reach
out vec4 result;

vec3 gloomy(vec3 color, float near)
{
    vec3 dark = mix(color, _Gloom.rgb * (0.6 * color + 0.4 * dot(color, vec3(0.3, 0.6, 0.1))), _Gloom.a);
    return mix(dark, _Glow.rgb * (0.35 + 0.75 * color), _Glow.a * near);
}
