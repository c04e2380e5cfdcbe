// A boss: his colours are deeper towards the ground, but white stays white, or it would look like the ground through his body. When he rages, his edges glow, and his body breaks open. Face and crown keep their colours.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _Blow = 0.0;
uniform vec4 _Fire; // the colour in which he glows, and how far
uniform float _Ice = 0.0; // 1 for snow, which blue shade tells from that round it
uniform float _Outline = 1.0;

// Two cracks zigzag down the body, and the first forks twice. Each of their straight pieces has a start and an end: how far round the body from its front, and how high.
const vec4 Cracks[12] = vec4[](
    vec4(-0.20, 0.60, -0.13, 0.51), vec4(-0.13, 0.51, -0.19, 0.42), vec4(-0.19, 0.42, -0.11, 0.32), vec4(-0.11, 0.32, -0.18, 0.21), vec4(-0.18, 0.21, -0.13, 0.11),
    vec4(-0.19, 0.42, -0.26, 0.36), vec4(-0.26, 0.36, -0.28, 0.25), vec4(-0.11, 0.32, -0.02, 0.28), vec4(-0.02, 0.28, 0.03, 0.17),
    vec4(0.10, 0.56, 0.18, 0.45), vec4(0.18, 0.45, 0.11, 0.35), vec4(0.11, 0.35, 0.20, 0.22));

// Fire shines out of cracks with inked edges, which spread from one spot as he rages. His back has the same ones.
vec3 broken(vec3 color)
{
    const float Widest = 0.45; // No body is wider, but weapons reach farther.
    vec2 at = vec2(0.286 * atan(spot.x / (abs(spot.z) + 0.001)), spot.y);
    float near = 1.0;
    for (int i = 0; i < 12; i++)
    {
        vec2 way = Cracks[i].zw - Cracks[i].xy;
        vec2 off = at - Cracks[i].xy;
        off -= way * clamp(dot(off, way) / dot(way, way), 0.0, 1.0);
        near = min(near, dot(off, off));
    }
    float open = min(1.3 * _Fire.a - 2.6 * distance(at, vec2(-0.15, 0.36)), 1.0);
    float aside = open > 0.0 && length(spot.xz) < Widest ? sqrt(near) / (0.005 + 0.013 * open) : 9.0;
    color = mix(color, _Fire.rgb, 0.6 * smoothstep(3.5, 1.0, aside));
    color = mix(color, outlined(), smoothstep(1.5, 1.3, aside));
    return mix(color, mix(vec3(1.0, 0.95, 0.7), _Fire.rgb, smoothstep(0.3, 1.0, aside)), smoothstep(1.1, 0.9, aside));
}

vec3 heated(vec3 color)
{
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    float white = min(color.r, min(color.g, color.b));
    color *= _Ice > 0.0 ? mix(vec3(1.0), vec3(0.42, 0.62, 0.94), white * max(smoothstep(0.9, 0.1, spot.y), 0.75 * edge * edge))
        : mix(vec3(1.0), 0.5 + 0.5 * color, smoothstep(0.95, 0.15, spot.y));
    float pulse = _Fire.a * (0.8 + 0.2 * sin(_Time * 6.0)) * smoothstep(1.55, 1.2, spot.y);
    color = mix(color, (_Ice > 0.0 ? 0.6 : 1.0) * _Fire.rgb, pulse * edge * edge);
    return _Fire.a > 0.0 ? broken(color) : color;
}

// A blow lets his edges glow.
vec3 raged(vec3 color)
{
    color = min(heated(color), 1.0);
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    return mix(color, vec3(1.0, 0.55, 0.18), min(3.0 * _Blow * edge, 1.0) * edge);
}
