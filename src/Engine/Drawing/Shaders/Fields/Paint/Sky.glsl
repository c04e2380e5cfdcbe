// Paints misty mountains and clouds. The picture is twice as wide as high and tiles horizontally. Its alpha tells how much of the sun or moon is
// seen at a point; Passing.glsl adds it.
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
uniform vec4 _snow = vec4(0.0); // on the tops of the mountains

// Smooth noise that repeats like the picture. The scale holds for x.
float around(vec2 p, float scale)
{
    p.x *= scale;
    vec2 cell = floor(p);
    vec2 way = smoothstep(0.0, 1.0, p - cell);
    vec2 x = mod(vec2(cell.x, cell.x + 1.0), 2.0 * scale);
    float low = mix(hash(vec2(x.x, cell.y)), hash(vec2(x.y, cell.y)), way.x);
    float high = mix(hash(vec2(x.x, cell.y + 1.0)), hash(vec2(x.y, cell.y + 1.0)), way.x);
    return mix(low, high, way.y);
}

// Steep pillars with rounded tops, as many as are dense in one half of the picture: the height, how far the top of the one seen at y lies
// aside, how high it is, and its number. The slopes of neighbours meet in a slanting valley.
vec4 peaks(float x, float y, float dense, float seed)
{
    vec4 found = vec4(0.0);
    float highest = 0.0;
    float nearest = 0.0;
    x *= dense;
    for (int i = -1; i <= 1; i++)
    {
        float place = floor(x) + float(i);
        float cell = mod(place, 2.0 * dense);
        float middle = place + 0.5 + (hash(vec2(cell, seed)) - 0.5) * 0.7;
        float width = 0.30 + 0.34 * hash(vec2(cell, seed + 1.0));
        float top = 0.35 + 0.65 * hash(vec2(cell, seed + 2.0));
        float height = top * (1.0 - pow(min(abs(x - middle) / width, 1.0), _skyline.y));
        float near = height + max(height - y, 0.0) * (x - middle) * (0.9 + 0.7 * sin(y * 23.0 + seed));
        found = height > 0.0 && near > nearest ? vec4(height, x - middle, top, cell) : found;
        nearest = max(nearest, near);
        highest = max(highest, height);
    }
    return vec4(highest, found.yzw);
}

// What shines behind the mountains, and how much of the sun or moon is seen there.
vec4 heaven(vec2 p)
{
    vec3 color = mix(_skyLow.rgb, _skyTop.rgb, smoothstep(0.25, 1.0, p.y));
    vec2 cell = floor(p * 26.0);
    float star = length(fract(p * 26.0) - 0.2 - 0.6 * vec2(hash(cell), hash(cell + 4.0)));
    color = mix(color, _stars.rgb, _stars.a * smoothstep(0.16, 0.03, star) * smoothstep(0.55, 1.0, hash(cell + 9.0)));

    float overHem = p.y - 0.47 - 0.05 * sin(p.x * 6.3) - 0.03 * sin(p.x * 15.7);
    float curtain = smoothstep(-0.08, 0.05, overHem) * smoothstep(0.42, 0.0, overHem) * (0.55 + 0.45 * noise(vec2(p.x * 46.0, p.y * 2.0)));
    color = mix(color, mix(_aurora.rgb, _aurora.grb * vec3(0.8, 1.0, 1.3), smoothstep(0.05, 0.3, overHem)), _aurora.a * curtain * 0.9);

    float orb = length(p - _orbAt.xy) / _orbAt.z;
    float dark = _orbAt.w > 0.0 ? smoothstep(1.0, 0.92, length(p - _orbAt.xy - vec2(-1.6, 0.8) * _orbAt.z * (1.0 - _orbAt.w)) / _orbAt.z) : 0.0;
    color += _orb.rgb * vec3(0.18, 0.14, 0.08) * smoothstep(5.5, 0.0, orb);
    float disc = smoothstep(1.05, 0.95, orb) * 0.9 * (1.0 - dark);

    float cover = smoothstep(0.72 - _skyline.z * 0.4, 0.92 - _skyline.z * 0.4, cloud(vec2(p.x * 2.2, p.y * 7.0) + 3.0));
    cover *= (0.3 + 0.5 * _skyline.z) * smoothstep(0.35, 0.6, p.y);
    color = mix(color, _clouds.rgb, cover);
    float flash = floor(p.x * 1.5);
    float jags = abs(fract(p.y * 5.0 + flash * 0.4) - 0.5) * 0.13 + abs(fract(p.y * 13.0 + flash * 0.7) - 0.5) * 0.07;
    float stroke = abs(fract(p.x * 1.5) - 0.59 + jags - p.y * 0.11);
    float width = 0.002 + 0.008 * p.y;
    color = mix(color, _bolt.rgb, _bolt.a * (smoothstep(width + 0.003, width - 0.001, stroke) * 0.7 + smoothstep(0.12, 0.0, stroke) * 0.3));
    return vec4(color, disc * (1.0 - 0.6 * cover)); // It shines through thin clouds.
}

// A tower of three roofs that stands on a mountain, 1 high: how much it covers, and how much of that is a lit window.
vec2 tower(vec2 q)
{
    if (abs(q.x) > 0.5 || q.y < -0.3 || q.y > 1.2)
        return vec2(0.0);
    float storey = min(floor(max(q.y, 0.0) * 3.0), 2.0);
    float within = q.y * 3.0 - storey;
    float width = 0.34 - 0.07 * storey;
    float roof = width * 1.45 * (1.0 - 1.25 * (within - 0.55)) + 0.3 * max(0.62 - within, 0.0);
    float reach = within > 0.55 ? (storey > 1.5 ? max(roof, 0.018) : max(roof, width * 0.7)) : width * 0.8;
    float window = step(abs(abs(q.x) - width * 0.35), width * 0.17) * step(abs(within - 0.28), 0.16) * step(0.0, q.y);
    return vec2(smoothstep(0.03, -0.03, abs(q.x) - reach), window);
}

// One range of mountains, lit from one side. Alpha tells how much of it covers the sky.
vec4 range(vec2 p, float row, float wobble)
{
    float near = row / 3.0;
    float foot = 0.30 - 0.10 * near;
    float height = (0.50 - 0.16 * near) * _skyline.x;
    float dense = row < 1.5 ? 2.5 : 2.0;
    float seed = row * 7.0 + 2.0;
    float x = p.x + wobble + row * 1.37;
    vec4 peak = peaks(x, (p.y - foot) / height, dense, seed);
    float rough = around(vec2(p.x, row * 5.0), 22.0) * 0.6 + around(vec2(p.x, row), 61.0) * 0.4;
    float ridge = foot + height * peak.x + (rough - 0.5) * 0.035;
    // Woods on round tops, as far as one could see them.
    float woods = step(1.5, _skyline.y) * smoothstep(0.2, 0.6, near);
    ridge += woods * 0.009 * abs(sin(p.x * 207.345 + 5.0 * rough));

    // Some summits carry a tower.
    float summit = foot + height * peak.z;
    vec2 house = _skyline.y > 1.0 && row > 0.5 && row < 2.5 && hash(vec2(peak.w, seed + 5.0)) > 0.62 ? tower(vec2(peak.y / dense, p.y - summit + 0.014) / 0.062) : vec2(0.0);
    float covered = max(smoothstep(0.0, 0.004, ridge - p.y), house.x);
    if (covered <= 0.0)
        return vec4(0.0);

    vec3 tone = mix(_far.rgb, _near.rgb, near);
    // The crest winds down from the summit, with spurs to both sides, and parts light from shade.
    float below = (summit - p.y) / height;
    float crest = peak.y + 0.10 * sin(below * 17.0 + seed) * min(below * 3.0, 1.0) + (around(vec2(p.x, p.y * 26.0), 40.0) - 0.5) * 0.07;
    float spur = abs(fract((peak.y * 2.1 - below * 0.9 * sign(crest)) * 2.6 + 0.35 * rough) - 0.5) * 2.0;
    float lit = smoothstep(0.012, -0.012, crest);
    lit = mix(lit, 1.0 - lit, 0.55 * smoothstep(0.60, 0.66, spur) * smoothstep(0.04, 0.16, below));
    vec3 rock = tone * mix(vec3(0.82, 0.82, 0.90), vec3(1.10, 1.08, 1.04), lit);
    rock *= 0.96 + 0.08 * around(vec2(p.x, p.y * 24.0), 90.0);
    // Tops catch the light, or the snow.
    float cap = smoothstep(0.008, -0.008, below - 0.20 - 0.16 * rough - 0.05 * spur) * (1.0 - woods) * smoothstep(0.02, 0.12, peak.x);
    rock = mix(rock, mix(rock * 1.12, _snow.rgb * mix(vec3(0.78, 0.85, 0.97), vec3(1.0), lit), _snow.a), cap * (0.4 + 0.6 * _snow.a));
    if (house.x > 0.5 && p.y > ridge - 0.004)
        rock = mix(tone * 0.62, mix(_skyLow.rgb, vec3(1.0, 0.86, 0.5), 0.7), house.y);
    rock = mix(rock, _mist.rgb, smoothstep(foot + height * 0.5, foot - 0.08, p.y + (around(vec2(p.x, p.y * 8.0 + row * 5.0), 3.0) * 0.6 + rough * 0.2 - 0.4) * 0.25));
    return vec4(rock, covered);
}

// A sea of clouds at the foot of the mountains. It ends above the lowest row, which is drawn out down to the land.
vec4 billows(vec4 color, vec2 p)
{
    for (int i = 0; i < 3; i++)
    {
        float row = float(i);
        float swell = around(vec2(p.x, row * 5.0 + 2.0), 4.0 + row);
        float puffs = abs(sin(p.x * 1.5708 * (15.0 - 4.0 * row) + row)) * 0.6 + abs(sin(p.x * 1.5708 * (26.0 - 6.0 * row))) * 0.4;
        float under = 0.30 - 0.075 * row + 0.07 * (swell - 0.5) + 0.022 * puffs - p.y;
        float lit = smoothstep(0.0, 0.006, under) * smoothstep(0.10, 0.0, under);
        color = mix(color, vec4(_mist.rgb * 1.14 + 0.03, 0.0), 0.5 * lit);
    }
    return color;
}

// From the nearest range to the sky, as far as one sees.
vec4 sky(vec2 p)
{
    vec4 color = vec4(0.0);
    float left = 1.0;
    float wobble = 0.020 * sin(p.x * 15.708 + p.y * 3.0) + 0.007 * sin(p.x * 34.558 - p.y * 9.0);
    for (int i = 3; i >= 0 && left > 0.004; i--)
    {
        vec4 mountains = range(p, float(i), wobble * (i % 2 == 0 ? 1.0 : -1.0));
        color.rgb += mountains.rgb * (mountains.a * left);
        left *= 1.0 - mountains.a;
    }
    if (left > 0.004)
    {
        // Clouds and stars don't repeat by themselves.
        vec4 behind = heaven(p);
        if (p.x > 1.72)
            behind = mix(behind, heaven(p - vec2(2.0, 0.0)), smoothstep(1.72, 2.27, p.x));
        color += behind * left;
    }
    float drift = around(vec2(p.x, p.y * 8.0), 3.0) * 0.65 + around(vec2(p.x, p.y * 19.0), 8.0) * 0.35;
    color = mix(color, vec4(_mist.rgb, 0.0), smoothstep(0.30, 0.04, p.y + (drift - 0.5) * 0.18));
    return p.y < 0.4 ? billows(color, p) : color;
}

void main()
{
    vec2 p = vec2(uv.x * 2.0, uv.y);
    if (p.x < 0.27)
        p.x += 2.0;
    result = sky(p);
}
