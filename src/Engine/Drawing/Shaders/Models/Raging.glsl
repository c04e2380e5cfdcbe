// A boss: his colours are deeper towards the ground, but white stays white, or it would look like the ground through his body. When he rages, his edges glow, and his body breaks open. Face and crown keep their colours.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _Blow = 0.0;
uniform float _Heat = 0.0; // how far he glows
uniform vec4 _Fire = vec4(1.0, 0.30, 0.10, 1.0); // the colour in which he glows
uniform float _Ice = 0.0; // 1 for snow, which blue shade tells from that round it
uniform float _Outline = 1.0;

// Fire shines out of dark cracks, which widen as he rages.
vec3 broken(vec3 color)
{
    vec3 jagged = spot * 2.0 + 0.4 * abs(fract(spot.yzx * 7.0) - 0.5);
    float gap = abs(cloud(jagged) - 0.5) + 0.2 * smoothstep(0.5, 0.62, spot.y);
    float wide = 0.12 * sqrt(_Heat);
    color = mix(color, 0.25 * _Fire.rgb, smoothstep(wide, 0.6 * wide, gap));
    return mix(color, mix(_Fire.rgb, vec3(1.0, 0.95, 0.7), 0.5), smoothstep(0.5 * wide, 0.2 * wide, gap));
}

vec3 heated(vec3 color)
{
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    float white = min(color.r, min(color.g, color.b));
    color *= _Ice > 0.0 ? mix(vec3(1.0), vec3(0.42, 0.62, 0.94), white * max(smoothstep(0.9, 0.1, spot.y), 0.75 * edge * edge))
        : mix(vec3(1.0), 0.5 + 0.5 * color, smoothstep(0.95, 0.15, spot.y));
    float pulse = _Heat * (0.8 + 0.2 * sin(_Time * 6.0)) * smoothstep(1.55, 1.2, spot.y);
    color = mix(color, (_Ice > 0.0 ? 0.6 : 1.0) * _Fire.rgb, pulse * edge * edge);
    return _Heat > 0.0 ? broken(color) : color;
}

void main()
{
    vec3 color = min(heated(shaded(painted(), paint.a)), 1.0);
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    color = mix(color, vec3(1.0, 0.55, 0.18), min(3.0 * _Blow * edge, 1.0) * edge);
    result = seen(color);
}
