// A round court of flagstones in a meadow, with a path that crosses it.
uniform sampler2D _Shadows; // of everything that stands still
uniform vec4 _Shown; // least x and z, width and depth
uniform vec4 _grassA;
uniform vec4 _grassB;
uniform vec4 _grassC;
uniform vec4 _stoneA;
uniform vec4 _stoneB;
uniform vec4 _dirt;
uniform vec4 _petal;

#define FullTurn 6.2831853

// Three scales of unevenness that everything shares, so that stones and grass fit together.
vec3 rough;

vec3 meadow(vec2 p)
{
    vec3 color = mix(_grassB.rgb, _grassA.rgb, smoothstep(0.44, 0.54, rough.x + (rough.y - 0.5) * 0.35));
    color = mix(color, _grassC.rgb, smoothstep(0.53, 0.60, cloud(p * 0.8 + 21.0)) * 0.75);
    float stroke = noise(vec2(p.x * 16.0 + rough.y * 6.0, p.y * 4.5 + rough.x * 8.0));
    return color * (0.955 + 0.09 * smoothstep(0.35, 0.75, stroke)) * (0.97 + 0.06 * rough.z);
}

// Rings of stones round one in the middle, with thin rings and a wave set into them.
vec3 court(vec2 p, float away)
{
    const float width = 0.8;
    float turn = atan(p.y, p.x);
    float ring = floor(away / width);
    float across = fract(away / width);
    float count = max(1.0, floor(ring * 5.2 + 4.0));
    float along = turn / FullTurn * count + ring * 0.37;
    float stone = ring < 1.0 ? 0.0 : floor(along);
    along = ring < 1.0 ? 0.5 : fract(along);
    float arc = away * FullTurn / count;
    float gap = min(across, 1.0 - across) * width;
    if (ring >= 1.0)
        gap = min(gap, min(along, 1.0 - along) * arc);
    gap += (rough.z - 0.5) * 0.035;

    vec3 color = mix(_stoneB.rgb, _stoneA.rgb, 0.25 + 0.55 * hash(vec2(stone, ring + 3.0)) + (rough.y - 0.5) * 0.5) * (0.96 + 0.08 * rough.z);
    color *= 1.0 + 0.035 * (smoothstep(0.10, 0.03, across * width) + smoothstep(0.09, 0.02, along * arc));
    color *= 1.0 - 0.10 * smoothstep(0.10, 0.02, (1.0 - across) * width);
    color = mix(_dirt.rgb * 0.80, color, smoothstep(0.018, 0.050, gap));
    vec3 moss = mix(_grassB.rgb, _dirt.rgb, 0.3);
    color = mix(color, moss, smoothstep(0.58, 0.70, cloud(p * 1.3 + 40.0)) * smoothstep(0.12, 0.02, gap) * 0.9);

    float wave = sin(turn * 16.0) * 0.16 + sin(turn * 32.0 + 1.0) * 0.05;
    float inlay = smoothstep(0.035, 0.015, abs(away - 3.2)) + smoothstep(0.03, 0.012, abs(away - 2.4)) + smoothstep(0.045, 0.02, abs(away - 2.8 - wave));
    return mix(color, color * vec3(0.80, 0.74, 0.70), min(inlay, 1.0) * 0.8);
}

// Slabs of any form on trodden earth; only outside the court.
vec3 path(vec3 color, vec2 p, float outside)
{
    float middle = p.y > 0.0 ? 0.55 * sin(p.y * 0.9 - 1.2) - 0.2 : -2.35 * smoothstep(-3.6, -5.4, p.y) - 0.4;
    float away = abs(p.x - middle + (rough.y - 0.5) * 0.5);
    if (outside == 0.0 || away > 1.35)
        return color;
    vec2 q = vec2((p.x - middle) * 1.15, p.y * 1.25);
    vec2 home = floor(q);
    vec2 slab = home;
    float nearest = 9.0;
    float second = 9.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 cell = home + vec2(x, y);
            float far = length(q - cell - 0.5 - (vec2(hash(cell), hash(cell + 3.0)) - 0.5) * 0.62);
            if (far < nearest)
            {
                second = nearest;
                nearest = far;
                slab = cell;
            }
            else
                second = min(second, far);
        }
    float edge = second - nearest;
    float covered = smoothstep(0.07, 0.13, edge + (rough.z - 0.5) * 0.06) * smoothstep(1.12, 0.98, away + 0.25 * hash(slab));
    vec3 stone = mix(_stoneB.rgb, _stoneA.rgb, 0.3 + 0.6 * hash(slab + 9.0)) * (0.96 + 0.08 * rough.z);
    stone *= 1.0 + 0.08 * smoothstep(0.2, 0.07, edge) * (q.y > home.y + 0.5 ? -1.0 : 1.0);
    color = mix(color, mix(_dirt.rgb, color, 0.45), smoothstep(1.35, 1.0, away) * outside * 0.8);
    return mix(color, stone, covered * outside);
}

vec3 petals(vec3 color, vec2 p)
{
    vec2 cell = floor(p);
    if (hash(cell + 11.0) <= 0.70)
        return color;
    vec2 chance = vec2(hash(cell), hash(cell + 5.0));
    float turn = chance.x * 6.0;
    vec2 at = (p - cell - 0.2 - 0.6 * chance) * mat2(cos(turn), sin(turn), -sin(turn), cos(turn));
    return mix(color, _petal.rgb * (0.9 + 0.1 * chance.y), smoothstep(0.085, 0.06, length(at * vec2(1.0, 1.7))) * 0.9);
}

void main()
{
    vec2 p = _Shown.xy + uv * _Shown.zw;
    p.y = -p.y; // Towards the viewer, as the things on the field count.
    rough = vec3(cloud(p * 0.55), cloud(p * 1.7 + 7.0), cloud(p * 6.0 + 3.0));

    float away = length(p);
    float border = 4.75 + (rough.y - 0.5) * 1.5 + (rough.z - 0.5) * 0.5;
    vec3 color = meadow(p);
    color = mix(color, mix(_dirt.rgb, color, 0.25), smoothstep(border + 0.55, border + 0.05, away + (rough.z - 0.5) * 0.5) * 0.85);
    if (away < border + 0.10)
        color = mix(color, court(p, away), smoothstep(border + 0.10, border - 0.05, away));
    color *= 1.0 - 0.16 * smoothstep(0.22, 0.0, abs(away - border - 0.06));
    color = path(color, p, smoothstep(border - 0.1, border + 0.2, away));
    color = petals(petals(color, p * 2.1), p * 3.3 + 9.0);

    float shade = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            shade += texture(_Shadows, uv + vec2(x, y) * 0.0018).r;
    result = vec4(mix(color, color * vec3(0.55, 0.53, 0.76), shade / 9.0 * 0.85), 1.0);
}
