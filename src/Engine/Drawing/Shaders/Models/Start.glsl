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
uniform vec4 _Color;
uniform float _Time; // real seconds since the start
uniform vec4 _Light[8];
uniform float _AlphaValue = 1.0;
uniform float _LightPower = 1.0;
uniform float _Brightness = 1.0;
out vec4 result;

#define eye _Light[0].xyz
#define sun _Light[1].xyz // direction towards the sun
#define sunColor _Light[2].rgb
#define shadeColor _Light[3].rgb
#define rimColor _Light[4].rgb
#define mist _Light[5]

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

// Two tones with a crisp border, a highlight, and a light rim.
vec3 shaded(vec3 base, float gloss)
{
    vec3 n = normalize(normal);
    float facing = dot(n, sun);
    float lit = smoothstep(-0.08, 0.16, facing);
    vec3 shade = mix(base, base * base, 0.38) * shadeColor;
    // Where red can't grow any more, green must not either, or skin turns yellow.
    vec3 light = min(sunColor * (0.96 + 0.16 * facing), 1.0 / max(base.r, max(base.g, base.b)));
    vec3 color = mix(shade, base * light, lit);
    color += base * vec3(0.10, 0.11, 0.16) * (max(n.y, 0.0) * (1.0 - lit));

    // Highlights are drawn out sideways: on hair they become a band round the head.
    vec3 middle = normalize(sun + toEye);
    float aside = n.x * middle.z - n.z * middle.x;
    float level = 1.01 - middle.y * middle.y;
    float near = max(dot(n, middle), 0.0);
    float mirrored = near * near * level / (level - 0.8 * aside * aside);
    vec3 shine = sqrt(base) * (1.5 * gloss * smoothstep(0.93, 0.96, mirrored)) + base * (gloss * 0.30 * mirrored);

    float edge = 1.0 - max(dot(n, toEye), 0.0);
    shine += rimColor * (smoothstep(0.25, 0.55, edge * edge * edge) * (0.35 + 0.65 * smoothstep(-0.3, 0.6, n.y)) * (0.35 + 0.65 * lit));
    color += shine * (1.0 - color);
    color = mix(color, base * 1.12, glow) * _LightPower;
    // Effects light up edges, and skin, which glows a little, only there, so that faces can be read among them.
    vec3 lent = flare * (max(0.25 - 0.7 * glow, 0.0) + edge);
    return color * (1.0 - min(max(lent.r, max(lent.g, lent.b)), 0.8)) + (0.7 * base + 0.3) * lent;
}

// A deep tone of the colour that an outline surrounds.
vec3 outlined()
{
    vec3 color = paint.rgb * _Color.rgb;
    return color * color * vec3(0.34, 0.26, 0.34) + vec3(0.05, 0.03, 0.07);
}

// Far things fade into the mist.
vec4 seen(vec3 color)
{
    color = mix(color, mist.rgb, haze);
    float alpha = _AlphaValue * _Color.a;
    return vec4(color * (_Brightness * alpha), alpha);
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
