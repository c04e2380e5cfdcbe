// How light falls on a model, at each of its pixels or only at its corners.
uniform vec4 _Light[8];
uniform float _AlphaValue = 1.0;
uniform float _LightPower = 1.0;

#define eye _Light[0].xyz
#define sun _Light[1].xyz // direction towards the sun

// Two tones with a crisp border, a highlight, and a light rim.
vec3 lighted(vec3 base, float gloss, vec3 n)
{
    float facing = dot(n, sun);
    float lit = clamp(5.0 * facing + 0.3, 0.0, 1.0);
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
    vec3 shine = base * (2.2 - 1.2 * base) * (1.5 * gloss * clamp(40.0 * mirrored - 37.3, 0.0, 1.0)) + base * (gloss * 0.30 * mirrored);

    float edge = 1.0 - max(dot(n, toEye), 0.0);
    shine += rimColor * (clamp(4.0 * edge * edge * edge - 1.1, 0.0, 1.0) * clamp(0.57 + 0.72 * n.y, 0.35, 1.0) * (0.35 + 0.65 * lit));
    color += shine * (1.0 - color);
    color = mix(color, base * 1.12, glow) * _LightPower;
    // Effects light up edges, and skin, which glows a little, only there, so that faces can be read among them.
    vec3 lent = flare * (max(0.25 - 0.7 * glow, 0.0) + edge);
    return color * (1.0 - min(max(lent.r, max(lent.g, lent.b)), 0.8)) + (0.7 * base + 0.3) * lent;
}

// Whether this is skin or an eye, which glow a little: what colours a whole figure spares them, or a face would look dirty.
float bare()
{
    return smoothstep(0.15, 0.28, glow);
}

// A deep tone of the colour that an outline surrounds.
vec3 outlined()
{
    return paint.rgb * paint.rgb * vec3(0.34, 0.26, 0.34) + vec3(0.05, 0.03, 0.07);
}

// A colour as it is seen in a flash, through mist, and in the shade or the light.
vec4 seen(vec3 color)
{
    return vec4(color * kept.rgb + added, kept.a);
}
