// Mountains that rise out of the mist, clouds, and the sun or the moon. Twice as wide as high, and it meets itself at its ends.
uniform vec4 _skyTop;
uniform vec4 _skyLow;
uniform vec4 _far;
uniform vec4 _near;
uniform vec4 _mist;

// Steep pillars with rounded tops.
float peaks(float x, float seed)
{
    float height = 0.0;
    for (int i = -1; i <= 1; i++)
    {
        float cell = floor(x) + float(i);
        float middle = cell + 0.5 + (hash(vec2(cell, seed)) - 0.5) * 0.7;
        float width = 0.30 + 0.34 * hash(vec2(cell, seed + 1.0));
        float top = 0.35 + 0.65 * hash(vec2(cell, seed + 2.0));
        height = max(height, top * (1.0 - pow(min(abs(x - middle) / width, 1.0), 2.6)));
    }
    return height;
}

vec3 sky(vec2 p)
{
    vec3 color = mix(_skyLow.rgb, _skyTop.rgb, smoothstep(0.25, 1.0, p.y));
    float sun = length(p - vec2(1.48, 0.80));
    color = mix(color, vec3(1.0, 0.97, 0.86), smoothstep(0.105, 0.095, sun) * 0.85);
    color += vec3(0.16, 0.12, 0.05) * smoothstep(0.55, 0.0, sun);
    color = mix(color, vec3(1.0), smoothstep(0.52, 0.72, cloud(vec2(p.x * 2.2, p.y * 7.0) + 3.0)) * 0.55 * smoothstep(0.35, 0.6, p.y));

    for (int i = 0; i < 4; i++)
    {
        float row = float(i);
        float near = row / 3.0;
        float foot = 0.30 - 0.10 * near;
        float height = 0.50 - 0.16 * near;
        float dense = 2.6 - 0.5 * near;
        float seed = row * 7.0 + 2.0;
        float x = p.x + (cloud(p * 5.0 + row * 9.0) - 0.5) * 0.10 + row * 1.37;
        float ridge = foot + height * peaks(x * dense, seed) + (cloud(vec2(p.x * 14.0, row)) - 0.5) * 0.05;
        float slope = peaks((x - 0.03) * dense, seed) - peaks((x + 0.03) * dense, seed);
        vec3 rock = mix(_far.rgb, _near.rgb, near) * (1.0 - clamp(slope * 1.1, -0.16, 0.16)) * (0.94 + 0.14 * cloud(vec2(p.x * 30.0, p.y * 9.0)));
        rock = mix(rock, _mist.rgb, smoothstep(foot + height * 0.55, foot - 0.08, p.y + (cloud(vec2(p.x * 3.0 + row * 4.0, p.y * 8.0)) - 0.5) * 0.25));
        color = mix(color, rock, smoothstep(0.0, 0.006, ridge - p.y));
    }
    return mix(color, _mist.rgb, smoothstep(0.30, 0.04, p.y + (cloud(vec2(p.x * 2.5, p.y * 8.0)) - 0.5) * 0.22));
}

void main()
{
    vec2 p = vec2(uv.x * 2.0, uv.y);
    if (p.x < 0.27)
        p.x += 2.0;
    vec3 color = sky(p);
    if (p.x > 1.72)
        color = mix(color, sky(p - vec2(2.0, 0.0)), smoothstep(1.72, 2.27, p.x));
    result = vec4(color, 1.0);
}
