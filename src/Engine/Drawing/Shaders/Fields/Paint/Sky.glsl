// Paints misty mountains, clouds and the sun or moon. The picture is twice as wide as high and tiles horizontally.
uniform vec4 _skyTop;
uniform vec4 _skyLow;
uniform vec4 _far;
uniform vec4 _near;
uniform vec4 _mist;
uniform vec4 _clouds;
uniform vec4 _orb; // the sun or the moon
uniform vec4 _orbAt; // x, y, radius, and how much of it is dark
uniform vec4 _skyline; // height of the mountains, roundness of their tops, cover of the clouds
// A mood that leaves one of these out has none of it.
uniform vec4 _stars = vec4(0.0);
uniform vec4 _aurora = vec4(0.0);
uniform vec4 _bolt = vec4(0.0);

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
        height = max(height, top * (1.0 - pow(min(abs(x - middle) / width, 1.0), _skyline.y)));
    }
    return height;
}

// What shines behind the mountains.
vec3 heaven(vec2 p)
{
    vec3 color = mix(_skyLow.rgb, _skyTop.rgb, smoothstep(0.25, 1.0, p.y));
    vec2 cell = floor(p * 26.0);
    float star = length(fract(p * 26.0) - 0.2 - 0.6 * vec2(hash(cell), hash(cell + 4.0)));
    color = mix(color, _stars.rgb, _stars.a * smoothstep(0.16, 0.03, star) * smoothstep(0.55, 1.0, hash(cell + 9.0)));

    float overHem = p.y - 0.50 - 0.10 * sin(p.x * 6.3) - 0.04 * sin(p.x * 15.7);
    float curtain = smoothstep(-0.02, 0.02, overHem) * smoothstep(0.42, 0.0, overHem) * (0.55 + 0.45 * noise(vec2(p.x * 46.0, p.y * 2.0)));
    color = mix(color, mix(_aurora.rgb, _aurora.grb * vec3(0.8, 1.0, 1.3), smoothstep(0.05, 0.3, overHem)), _aurora.a * curtain * 0.9);

    float orb = length(p - _orbAt.xy) / _orbAt.z;
    float dark = _orbAt.w > 0.0 ? smoothstep(1.0, 0.92, length(p - _orbAt.xy - vec2(-1.6, 0.8) * _orbAt.z * (1.0 - _orbAt.w)) / _orbAt.z) : 0.0;
    color += _orb.rgb * vec3(0.18, 0.14, 0.08) * smoothstep(5.5, 0.0, orb);
    color = mix(color, _orb.rgb, smoothstep(1.05, 0.95, orb) * 0.9 * (1.0 - dark));

    float cover = smoothstep(0.72 - _skyline.z * 0.4, 0.92 - _skyline.z * 0.4, cloud(vec2(p.x * 2.2, p.y * 7.0) + 3.0));
    color = mix(color, _clouds.rgb, cover * (0.3 + 0.5 * _skyline.z) * smoothstep(0.35, 0.6, p.y));
    float stroke = abs(fract(p.x * 1.5) - 0.62 + (abs(fract(p.y * 6.0 + floor(p.x * 1.5) * 0.4) - 0.5) - p.y * 0.7) * 0.16);
    return mix(color, _bolt.rgb, _bolt.a * (smoothstep(0.010, 0.005, stroke) * 0.7 + smoothstep(0.12, 0.0, stroke) * 0.3));
}

vec3 sky(vec2 p)
{
    vec3 color = heaven(p);
    for (int i = 0; i < 4; i++)
    {
        float row = float(i);
        float near = row / 3.0;
        float foot = 0.30 - 0.10 * near;
        float height = (0.50 - 0.16 * near) * _skyline.x;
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
