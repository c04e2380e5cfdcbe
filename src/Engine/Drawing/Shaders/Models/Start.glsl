#version 330
// Every shader of models begins with these lines.
in vec3 place;
in vec3 spot; // position in the rest pose
in vec3 normal;
in vec4 paint; // alpha: gloss
in float glow;
in vec3 toEye;
in vec4 kept; // how much of its colour is seen, and its alpha
in vec3 added; // what flash and mist add to it
in vec3 flare; // light of the effects near it
in vec4 made; // how deep its folds are, how hairy and how metallic it is, and how far it lies beside the middle of its cloth or hair
flat in vec3 sunColor, shadeColor, rimColor, backColor;
uniform sampler2D _MainTex; // overlaid in view space; a white pixel has no effect
uniform float _Time; // real seconds since the start
out vec4 result;

#include Models/Shading
#include Models/Surface

float grey(vec3 color)
{
    return dot(color, vec3(0.299, 0.587, 0.114));
}

vec3 painted()
{
    vec3 color = paint.rgb;
    if (textureSize(_MainTex, 0).x > 1)
        color *= texture(_MainTex, normalize(normal).xy * 0.5 + 0.5).rgb;
    return color;
}

// Smooth 3D noise from 0 to 1.
float cloud(vec3 p)
{
    vec3 a = sin(p * 5.1 + sin(p.yzx * 3.7)) + sin(p.zxy * 11.3 + sin(p * 7.9)) * 0.5;
    return clamp(0.5 + (a.x + a.y + a.z) * 0.16, 0.0, 1.0);
}
