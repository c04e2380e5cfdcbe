#version 330
// Every shader of models begins with these lines.
in vec3 place;
in vec3 spot; // position in the rest pose
in vec3 normal;
in vec4 paint; // alpha: gloss
in float glow;
in vec3 toEye;
in float haze; // how far the mist covers the point
in vec3 flare; // light of the effects near it
uniform sampler2D _MainTex; // overlaid in view space; a white pixel has no effect
uniform float _Time; // real seconds since the start
uniform float _AlphaValue = 1.0;
out vec4 result;

#include Models/Shading

float grey(vec3 color)
{
    return dot(color, vec3(0.299, 0.587, 0.114));
}

// Whether this is skin or an eye, which glow a little: what colours a whole figure spares them, or a face would look dirty.
float bare()
{
    return smoothstep(0.15, 0.28, glow);
}

vec3 painted()
{
    vec3 color = paint.rgb * _Color.rgb;
    if (textureSize(_MainTex, 0).x > 1)
        color *= texture(_MainTex, normalize(normal).xy * 0.5 + 0.5).rgb;
    return color;
}

// A deep tone of the colour that an outline surrounds.
vec3 outlined()
{
    vec3 color = paint.rgb * _Color.rgb;
    return color * color * vec3(0.34, 0.26, 0.34) + vec3(0.05, 0.03, 0.07);
}

// Whoever stands in the shade looks moonlit, and whoever is lit looks warm. Skin keeps more of its own colour, or it would turn grey.
vec3 lighting()
{
    return 1.0 + (_Brightness - 1.0) * vec3(1.1, 0.9, 0.6) * (1.0 - 0.4 * bare());
}

// Far things fade into the mist.
vec4 seen(vec3 color)
{
    color = mix(color, mist.rgb, haze);
    float alpha = _AlphaValue * _Color.a;
    return vec4(color * (lighting() * alpha), alpha);
}

// How much stronger than the body its line is: that of a translucent one stays clear, but whoever vanishes leaves no scribble behind.
float clear()
{
    float alpha = _AlphaValue * _Color.a;
    return min(1.6, 1.0 / alpha) * smoothstep(0.05, 0.4, alpha);
}

// Smooth 3D noise from 0 to 1.
float cloud(vec3 p)
{
    vec3 a = sin(p * 5.1 + sin(p.yzx * 3.7)) + sin(p.zxy * 11.3 + sin(p * 7.9)) * 0.5;
    return clamp(0.5 + (a.x + a.y + a.z) * 0.16, 0.0, 1.0);
}
