// A boss: his colours are deeper towards the ground, but white stays white, or it would look like the ground through his body. When he rages, his skin breaks over a fire within. The face stays whole and light, and the crown keeps its colours.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform float _Blow = 0.0;
uniform float _Heat = 0.0; // how far he glows
uniform vec4 _Fire = vec4(1.0, 0.30, 0.10, 1.0); // the colour in which he glows
uniform float _Ice = 0.0; // 1 keeps the skin whole, because cracks in snow look like dirt; blue shade tells it from the snow round it
uniform float _Outline = 1.0;

vec3 iced(vec3 color)
{
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    float white = min(color.r, min(color.g, color.b));
    float shade = max(smoothstep(0.9, 0.1, spot.y), 0.75 * edge * edge);
    color *= mix(vec3(1.0), vec3(0.42, 0.62, 0.94), white * shade);
    float pulse = _Heat * (0.8 + 0.2 * sin(_Time * 6.0)) * smoothstep(1.55, 1.2, spot.y);
    return mix(color, 0.6 * _Fire.rgb, pulse * edge * edge);
}

vec3 heated(vec3 color)
{
    if (_Ice > 0.0)
        return iced(color);
    vec3 p = spot * 3.6 + 0.25 * sin(spot.yzx * 12.0);
    vec3 folds = abs(fract(vec3(p.x + 0.5 * p.y, 0.8 * p.y - 0.4 * p.z, p.z + 0.6 * p.x)) - 0.5);
    float side = folds.x + folds.y + folds.z - 0.75;
    float crack = abs(side);
    float skin = 1.0 - smoothstep(0.76, 0.84, spot.y) * smoothstep(0.0, 0.1, spot.z);
    float run = smoothstep(0.35, 0.65, cloud(spot * 0.9)); // Cracks run out.
    float width = 0.02 + 0.07 * run;
    skin *= smoothstep(0.0, 0.2, run);
    color *= mix(vec3(1.0), 0.5 + 0.5 * color, smoothstep(0.95, 0.15, spot.y));
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    float pulse = _Heat * (0.8 + 0.2 * sin(_Time * 6.0)) * smoothstep(1.55, 1.2, spot.y);
    color = mix(color, _Fire.rgb, pulse * edge * edge);
    skin *= min(2.5 * pulse, 1.0); // Half lit, cracks would look like dirt.
    color = mix(color, 0.62 * _Fire.rgb * _Fire.rgb, skin * smoothstep(1.5 * width, width, crack));
    return mix(color, mix(_Fire.rgb, vec3(1.0, 0.97, 0.32) + 0.5 * _Fire.bbb, 0.7), skin * smoothstep(0.8 * width, 0.3 * width, crack));
}

void main()
{
    vec3 color = min(heated(shaded(painted(), paint.a)), 1.0);
    float edge = 1.0 - max(dot(normalize(normal), toEye), 0.0);
    color = mix(color, vec3(1.0, 0.55, 0.18), min(3.0 * _Blow * edge, 1.0) * edge);
    result = seen(mix(color, _Flash.rgb, _Flash.a));
}
