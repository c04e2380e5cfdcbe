#version 330
// Every shader begins with these lines; colours are premultiplied with their alpha.
in vec4 tint;
in vec2 uv;
in vec2 uv2;
uniform sampler2D _MainTex;
uniform float _Time;
out vec4 result;
