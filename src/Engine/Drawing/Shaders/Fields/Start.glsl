#version 330
in vec3 spot;
in vec3 place;
uniform sampler2D _MainTex;
out vec4 result;
