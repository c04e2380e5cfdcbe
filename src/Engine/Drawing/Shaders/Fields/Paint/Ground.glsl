// One area of a field: a paved court in its surroundings, with pools, a path, and the light and shadow of what stands there.
uniform sampler2D _Shadows; // shadows of the static scenery
uniform vec4 _Shown; // minimum x and z, width and depth
uniform vec4 _Ring; // sine and cosine of the area's yaw, its distance from the ring's middle, which lies on its right, and the ring's radius
uniform vec4 _Style; // the court's paving, outline and inlay, and what lies round it
uniform vec4 _Counts; // of pools and of lights
uniform vec4 _Pools[6]; // middle and half axes
uniform vec4 _Lights[12]; // middle and reach
uniform vec4 _grassA;
uniform vec4 _grassB;
uniform vec4 _grassC;
uniform vec4 _stoneA;
uniform vec4 _stoneB;
uniform vec4 _dirt;
uniform vec4 _petal;
uniform vec4 _joint;
uniform vec4 _inlay;
uniform vec4 _deck;
uniform vec4 _cloth;
uniform vec4 _waterA;
uniform vec4 _waterB;
uniform vec4 _bank;
uniform vec4 _lamp;
uniform vec4 _fires; // the light that lies on a single court at night, and its strength
uniform vec4 _mist;
uniform vec4 _land; // how much of the land has tufts and flowers, cracks, and drifts

#define FullTurn 6.2831853

// How many drifts lie round a ring, one behind the other.
#define DriftRows 46.0

const int Rings = 0, Planks = 1, Bricks = 2, Slabs = 3, Plates = 4, Mirror = 5, Bronze = 6, Tiles = 7, Earth = 8;
const float RingWidth = 0.8, TileSize = 1.2;
const vec2 BrickSize = vec2(1.05, 0.6);
const int Worn = 0, Round = 1, Square = 2, Octagon = 3;
const int Sand = 1, Clouds = 2, Terrace = 3;
const int Wave = 1, Lotus = 2, Star = 3, Trigrams = 4, Gear = 5, Spiral = 6, Snowflake = 7, Moon = 8, Sun = 9, Valour = 10, Heaven = 11, Gems = 12;

// Three scales of noise, shared so that stones and grass match.
vec3 rough;

// What the viewer of the nearest court sees upright, in the coordinates that go on from area to area.
vec2 upright;

// How deep the shadow of things is here.
float shadow = 0.0;

// Where light can run through the court: its joints, and a little of the stone beside them.
float vein = 0.0;

float line(float away, float width)
{
    return smoothstep(width + 0.012, width - 0.012, abs(away));
}

// Gentle noise without a visible grid, from 0 to 1.
float swell(vec2 p)
{
    return 0.5 * noise(p) + 0.5 * noise(mat2(1.04, 0.78, -0.78, 1.04) * p + 31.0);
}

// Calm ground in two tones, on which lighter lawns lie with a clear edge.
vec3 meadow(vec2 inField)
{
    vec3 color = mix(_grassB.rgb, _grassA.rgb, smoothstep(0.25, 0.60, swell(inField * 0.22)));
    float lawn = swell(inField * 0.42 + 21.0) + 0.02 * swell(inField * 2.6) - 0.55;
    color *= 1.0 - 0.10 * smoothstep(-0.05, 0.0, lawn);
    return mix(color, mix(_grassA.rgb, _grassC.rgb, 0.65), smoothstep(-0.004, 0.004, lawn));
}

// Sand that a rake has drawn along the court's edge, and in rings round the lamps.
vec3 sand(vec2 p, float outside)
{
    const float pitch = 0.3;
    const float reach = 1.2;
    float away = outside;
    float rim = 1.0;
    for (int i = 0; i < int(_Counts.y); i++)
    {
        float far = length(p - _Lights[i].xy);
        away = far < reach ? far : away;
        rim = min(rim, smoothstep(0.0, 0.07, abs(far - reach)));
    }
    vec2 wave = sin(p * 2.4);
    float furrow = sin((away + 0.07 * (wave.x + wave.y) + (rough.y - 0.5) * 0.05) / pitch * FullTurn);
    vec3 color = mix(_grassB.rgb, _grassA.rgb, 0.25 + 0.9 * rough.x + 0.12 * rough.z);
    return color * (1.06 + (0.05 * furrow - 0.15 * smoothstep(0.5, 1.0, furrow)) * rim);
}

// A sea of clouds. Each billow hides those behind it with its bright crest, and sinks into those before it.
vec3 clouds(vec2 p)
{
    const vec2 pitch = vec2(1.5, 0.8);
    vec3 low = mix(_grassB.rgb, _grassA.rgb, 0.55 + 0.3 * rough.x);
    vec3 high = mix(_grassA.rgb, _grassC.rgb, 0.7);
    vec3 color = low;
    for (int y = -2; y <= 2; y++)
    {
        float row = floor(p.y / pitch.y) + float(y);
        float shift = 0.5 * mod(row, 2.0);
        for (int x = -1; x <= 1; x++)
        {
            vec2 cell = vec2(floor(p.x / pitch.x + shift) + float(x), row);
            vec2 chance = vec2(hash(cell + 3.0), hash(cell + 8.0));
            vec2 off = p - (cell + vec2(0.25 - shift, 0.3) + vec2(0.5, 0.4) * chance) * pitch;
            float size = 0.62 + 0.42 * chance.y;
            float away = length(off) / size;
            float down = off.y / size;
            vec3 tone = mix(high, low, smoothstep(-1.0, 0.35, down + 0.25 * off.x / size));
            tone = mix(tone, _grassC.rgb, line((away - 0.74) * size, 0.012) * smoothstep(0.0, -0.5, down) * 0.6);
            color = mix(color, tone, smoothstep(1.0, 0.96, away) * smoothstep(0.75, 0.2, down));
        }
    }
    return color;
}

// Each paving returns the distance to the nearest joint and the tone of the stone.
vec2 rings(vec2 p, float width)
{
    float away = length(p);
    float ring = floor(away / width);
    float count = floor(ring * 5.2 + 4.0);
    float along = atan(p.y, p.x) / FullTurn * count + ring * 0.37;
    float gap = (0.5 - abs(fract(away / width) - 0.5)) * width;
    if (ring < 1.0)
        return vec2(width - away, 0.7);
    return vec2(min(gap, (0.5 - abs(fract(along) - 0.5)) * away * FullTurn / count), hash(vec2(mod(floor(along), count), ring + 3.0)));
}

vec2 courses(vec2 p, vec2 size, float shift)
{
    p /= size;
    p.x += floor(p.y) * shift;
    vec2 gap = (0.5 - abs(fract(p) - 0.5)) * size;
    return vec2(min(gap.x, gap.y), hash(floor(p) + 17.0));
}

// The middle of the slab of any form that belongs to a cell.
vec2 middleOf(vec2 cell)
{
    return cell + 0.5 + (vec2(hash(cell), hash(cell + 3.0)) - 0.5) * 0.62;
}

vec2 slabs(vec2 p, out vec2 slab)
{
    slab = floor(p);
    float nearest = 9.0;
    float second = 9.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 cell = floor(p) + vec2(x, y);
            float far = length(p - middleOf(cell));
            second = min(second, max(far, nearest));
            slab = far < nearest ? cell : slab;
            nearest = min(nearest, far);
        }
    return vec2((second - nearest) * 0.5, hash(slab + 9.0));
}

vec2 slabs(vec2 p)
{
    vec2 slab;
    return slabs(p, slab);
}

// Hexagons with a rivet in each corner.
vec2 plates(vec2 p)
{
    const vec2 pitch = vec2(1.5, 2.598);
    vec2 a = mod(p, pitch) - pitch * 0.5;
    vec2 b = mod(p - pitch * 0.5, pitch) - pitch * 0.5;
    vec2 within = dot(a, a) < dot(b, b) ? a : b;
    vec2 q = abs(within);
    float rivet = min(length(q - vec2(0.0, 0.66)), length(q - vec2(0.57, 0.33)));
    return vec2(0.75 - max(q.x, dot(q, vec2(0.5, 0.866))), hash(floor((p - within) * 2.0 + 0.3)) - line(rivet, 0.05) * 1.6);
}

// The face of a drum: bands of teeth and dots between raised rings.
vec2 bronze(vec2 p)
{
    float away = length(p) / 0.62;
    float ring = floor(away);
    float across = fract(away) - 0.5;
    float along = abs(fract(atan(p.y, p.x) / FullTurn * (ring * 7.0 + 3.0)) - 0.5);
    float mark = mod(ring, 3.0) == 1.0 ? smoothstep(0.04, -0.04, along * 1.4 - 0.35 - across)
        : mod(ring, 3.0) == 0.0 ? line(length(vec2(along, across)) - 0.22, 0.06) : 0.0;
    return vec2((0.5 - abs(across)) * 0.62 + 0.012, 0.85 - (ring > 2.0 ? mark : 0.0) * 0.95);
}

// How far one of eight petals falls back from its tip, from 0 to 1.
float petal(float turn)
{
    float off = abs(fract(turn / FullTurn * 8.0) - 0.5) * 2.0;
    return off * 0.35 + off * off * off * 0.65;
}

// How much of the inlay covers a point.
float inlay(vec2 p, int kind)
{
    float away = length(p);
    float turn = atan(p.y, p.x);
    float border = line(away - 3.3, 0.03);
    if (kind == Wave)
        return border + line(away - 2.4, 0.025) + line(away - 2.85 - sin(turn * 16.0) * 0.16 - sin(turn * 32.0 + 1.0) * 0.05, 0.035);
    if (kind == Lotus)
    {
        float inner = away - 2.1 + 1.2 * petal(turn);
        float outer = away - 3.1 + 1.3 * petal(turn + FullTurn / 16.0);
        return border + line(inner, 0.05) + line(outer, 0.05) * step(0.0, inner) + line(away - 0.45, 0.04) + step(inner, 0.0) * 0.3 + step(outer, 0.0) * 0.14;
    }
    if (kind == Star)
        return border + line(away - 1.95, 0.03) + smoothstep(0.03, -0.03, away - 0.7 - 2.3 * abs(fract(turn / FullTurn * 12.0) - 0.5)) * 0.8;
    if (kind == Trigrams)
    {
        float side = floor(turn / FullTurn * 8.0 + 0.5);
        float off = turn - side * FullTurn / 8.0;
        vec2 q = vec2(sin(off), cos(off)) * away;
        float row = clamp(floor((q.y - 2.1) / 0.3), 0.0, 2.0);
        float gap = mod(floor(mod(side, 8.0) / exp2(row)), 2.0) * line(q.x, 0.1);
        return border + line(away - 1.7, 0.03) + line(q.y - 2.25 - row * 0.3, 0.08) * (line(q.x, 0.6) - gap) + line(away - 0.6, 0.1);
    }
    if (kind == Gear)
        return line(away - 2.75 - 0.2 * clamp(sin(turn * 14.0) * 3.0, -1.0, 1.0), 0.07) + line(away - 2.1, 0.04) + line(away - 0.6, 0.1)
            + line(sin(turn * 3.0) * away / 3.0, 0.06) * line(away - 1.4, 0.7);
    if (kind == Spiral)
        return border + line((fract(away / 1.5 - turn / FullTurn * 2.0) - 0.5) * 1.5, 0.11 * sin(min(away / 3.1, 1.0) * 3.14) - 0.012);
    if (kind == Snowflake)
    {
        float off = abs(mod(turn, FullTurn / 6.0) - FullTurn / 12.0);
        vec2 q = vec2(sin(off), cos(off)) * away;
        float twigs = line(mod(q.y - q.x * 0.7, 0.75) - 0.5, 0.05) * line(q.x, 0.75 - abs(q.y - 1.7) * 0.35) * step(away, 2.9);
        return border + line(q.x, 0.05) * step(away, 3.0) + twigs;
    }
    if (kind == Moon)
        return border + line(away - 3.0, 0.02) + smoothstep(2.02, 1.98, away) * smoothstep(1.68, 1.72, length(p - vec2(0.6, -0.35))) * 0.8;
    if (kind == Sun)
    {
        // Cut rays between beads and two rows of petals.
        float ray = fract(turn / FullTurn * 12.0) - 0.5;
        float rays = smoothstep(0.02, -0.02, away - 0.62 - 2.4 * abs(ray)) * (ray < 0.0 ? 0.5 : 0.95);
        float beads = line(length(vec2((fract(turn / FullTurn * 48.0) - 0.5) * FullTurn / 48.0 * away, away - 2.08)), 0.035);
        float inner = away - 3.0 + 0.8 * petal(turn * 2.0);
        float outer = away - 3.2 + 0.8 * petal(turn * 2.0 + FullTurn / 16.0);
        float petals = max(line(inner, 0.02) + 0.42 * step(inner, 0.0), (line(outer, 0.02) + 0.2 * step(outer, 0.0)) * step(0.0, inner));
        return max(rays, beads + petals * step(2.2, away)) + line(away - 1.95, 0.025) + line(away - 2.2, 0.02) + line(away - 3.32, 0.025) + line(away - 3.46, 0.045);
    }
    return 0.0;
}

// A stroke of a brush, which presses differently at its two ends.
float stroke(vec2 p, vec2 from, vec2 to, float press, float end)
{
    vec2 way = to - from;
    float along = clamp(dot(p - from, way) / dot(way, way), 0.0, 1.0);
    return length(p - from - way * along) - mix(press, end, along);
}

// The distance from the character for valour, about 2 wide.
float valour(vec2 p)
{
    float away = min(stroke(p, vec2(-0.58, -0.70), vec2(-0.04, -0.77), 0.065, 0.085), stroke(p, vec2(-0.88, -0.30), vec2(0.80, -0.47), 0.07, 0.10));
    away = min(away, min(stroke(p, vec2(-0.10, -0.22), vec2(-0.10, 0.58), 0.10, 0.08), stroke(p, vec2(-0.06, 0.16), vec2(0.24, 0.11), 0.06, 0.08)));
    away = min(away, min(stroke(p, vec2(-0.52, 0.04), vec2(-0.50, 0.62), 0.09, 0.07), stroke(p, vec2(-0.86, 0.80), vec2(0.32, 0.52), 0.11, 0.03)));
    away = min(away, min(stroke(p, vec2(0.20, -0.92), vec2(0.30, -0.20), 0.10, 0.09), stroke(p, vec2(0.30, -0.20), vec2(0.52, 0.42), 0.09, 0.10)));
    away = min(away, min(stroke(p, vec2(0.52, 0.42), vec2(0.88, 0.80), 0.10, 0.11), stroke(p, vec2(0.88, 0.80), vec2(0.94, 0.42), 0.10, 0.01)));
    return min(away, stroke(p, vec2(0.52, -0.88), vec2(0.72, -0.70), 0.04, 0.10));
}

// A key pattern between two lines, along a border that is 1 wide.
float frieze(float along, float across)
{
    vec2 q = vec2(abs(fract(along) - 0.5) * 2.0, across);
    float key = line(q.x - 0.72, 0.07) * step(abs(q.y), 0.28) + line(q.y - 0.24, 0.05) * step(0.26, q.x) * step(q.x, 0.78)
        + line(q.x - 0.30, 0.07) * step(-0.10, q.y) * step(q.y, 0.28) + line(q.y + 0.24, 0.05) * step(0.66, q.x);
    return min(key, 1.0) + line(abs(across) - 0.43, 0.035);
}

// Slabs in the colours of the land, laid in rings round the court, with a gilded border.
vec3 terrace(vec2 p)
{
    const float width = 1.15, border = 5.5 * width;
    vec2 stone = rings(p, width);
    vec3 color = mix(_grassB.rgb, _grassC.rgb, 0.2 + 0.6 * stone.y + (rough.y - 0.5) * 0.3) * (0.97 + 0.06 * rough.z);
    float across = length(p) - border;
    float key = frieze(atan(p.y, p.x) / FullTurn * 44.0, across / 0.86);
    color = mix(color, mix(_grassB.rgb * 0.9, _inlay.rgb, 0.5 * min(key, 1.0)), line(across, 0.43));
    float gap = abs(across) < 0.5 ? 1.0 : stone.x + (rough.z - 0.5) * 0.03;
    return mix(color * 0.72, color, smoothstep(0.014, 0.045, gap));
}

// The ring on which the famous fight: a red border woven with gold, and the character for valour in a shield of darker stone.
vec3 arena(vec3 color, vec2 p)
{
    vec2 q = abs(p) - vec2(3.45, 3.65);
    float border = max(q.x, q.y);
    vec3 wool = _cloth.rgb * (0.93 + 0.14 * rough.z);
    vec3 woven = mix(wool, _inlay.rgb, min(frieze((q.x > q.y ? p.y : p.x) / 0.6, border / 0.6), 1.0) * 0.75);
    color = mix(color, woven, line(border, 0.3) * 0.8);

    float away = length(p);
    float turn = atan(p.y, p.x);
    color = mix(color, color * vec3(0.72, 0.72, 0.80), smoothstep(0.02, -0.02, away - 2.95));
    float clouds = line(away - 2.62 - 0.10 * sin(turn * 20.0), 0.03) + line(away - 2.62 + 0.10 * sin(turn * 20.0), 0.03);
    float rims = line(away - 2.95, 0.045) + line(away - 2.32, 0.025);
    color = mix(color, _inlay.rgb, min(clouds + rims, 1.0) * 0.7);
    float ink = smoothstep(0.012, -0.012, valour(p / 1.85) + (rough.z - 0.5) * 0.03);
    return mix(color, _inlay.rgb, ink * (0.6 + 0.2 * rough.y));
}

// A ring of carpet round a sun, with clouds and pearls woven in gold.
vec3 carpet(vec3 color, vec2 p)
{
    float away = length(p);
    float turn = atan(p.y, p.x);
    float cloud = away - 3.95 - 0.13 * sin(turn * 24.0);
    float woven = line(cloud, 0.03) + line(away - 3.95 + 0.13 * sin(turn * 24.0), 0.03);
    float border = line(away - 3.6, 0.025) + line(away - 4.3, 0.025);
    vec3 wool = mix(_stoneA.rgb, _cloth.rgb, 0.5) * (0.95 + 0.1 * rough.z);
    return mix(color, mix(wool, mix(_inlay.rgb, _stoneA.rgb, 0.35), min(woven + border, 1.0)), line(away - 3.95, 0.4));
}

// A chart of the stars between the eight trigrams, with the two forces in its middle and clouds round it.
vec3 heaven(vec3 color, vec2 p)
{
    float away = length(p);
    float turn = atan(p.y, p.x);
    vec3 night = mix(_cloth.rgb, color, 0.55);
    color = mix(color, night, smoothstep(0.02, -0.02, abs(away - 2.52) - 0.78));

    vec2 star = p * 2.6;
    vec2 chance = vec2(hash(floor(star)), hash(floor(star) + 5.0));
    float stars = smoothstep(0.10, 0.04, length(fract(star) - 0.25 - 0.5 * chance)) * step(0.45, chance.x) * step(abs(away - 2.52), 0.74);
    float rims = line(away - 1.74, 0.04) + line(away - 3.3, 0.045) + line(away - 3.42, 0.015) + line(away - 1.14, 0.04);
    float rays = line(abs(fract(turn / FullTurn * 24.0) - 0.5) * away * 0.26, 0.012) * line(away - 1.44, 0.2);
    float clouds = line(away - 3.78 - 0.12 * sin(turn * 22.0), 0.028) + line(away - 3.78 + 0.12 * sin(turn * 22.0), 0.028) + line(away - 4.06, 0.02);
    float gold = inlay(p, Trigrams) * step(1.8, away) * step(away, 3.25) + stars * 0.6 + rims + rays + clouds;
    color = mix(color, _inlay.rgb, min(gold, 1.0) * 0.42);

    float upper = length(p - vec2(0.0, 0.55));
    float lower = length(p + vec2(0.0, 0.55));
    float light = mix(smoothstep(-0.012, 0.012, p.x), 1.0, smoothstep(0.562, 0.538, upper));
    light = mix(light, 0.0, smoothstep(0.562, 0.538, lower));
    light = mix(light, 0.0, smoothstep(0.162, 0.138, upper)) + smoothstep(0.162, 0.138, lower);
    return mix(color, mix(night, mix(night, _stoneA.rgb * 0.5 + 0.42, 0.6), light), smoothstep(1.112, 1.088, away));
}

// A band of darker stone round a calm middle, set with cut crystals.
vec3 gems(vec3 color, vec2 p)
{
    const float middle = 3.86;
    float across = length(p) - middle;
    float along = (fract(atan(p.y, p.x) / FullTurn * 32.0) - 0.5) * FullTurn / 32.0 * middle;
    float edge = abs(along) * 0.8 + abs(across) - 0.16;
    vec3 band = mix(_stoneB.rgb, _joint.rgb, 0.6) * (0.93 + 0.14 * rough.z);
    color = mix(color, band, line(across, 0.29) * 0.85);
    vec3 crystal = mix(_waterA.rgb, band, 0.42) * mix(1.12, 0.82, smoothstep(-0.012, 0.012, along * 0.6 + across));
    color = mix(color, crystal, smoothstep(0.012, -0.012, edge));
    return mix(color, _inlay.rgb, min(line(abs(across) - 0.29, 0.025) + line(edge - 0.045, 0.018) * step(abs(across), 0.27), 1.0) * 0.7);
}

// Where the thing in a cell of a grid lies, seen from the point, and two chances for it.
vec4 strewn(vec2 p, float seed)
{
    vec2 cell = floor(p);
    vec2 chance = vec2(hash(cell + seed), hash(cell + seed + 5.0));
    return vec4(fract(p) - 0.32 - 0.36 * chance, chance);
}

// Pebbles, which gather on the edges of court and paths.
vec3 pebbles(vec3 color, vec2 p, float many)
{
    vec4 stone = strewn(p * 3.1, 57.0);
    float size = 0.10 + 0.13 * stone.w;
    vec2 at = stone.xy * vec2(1.0, 1.25);
    float lies = step(stone.z, many);
    color = mix(color, color * vec3(0.66, 0.66, 0.74), lies * smoothstep(0.03, -0.03, length(at - vec2(0.04, 0.05)) - size));
    vec3 tone = mix(_stoneB.rgb, _stoneA.rgb, smoothstep(-0.03, 0.03, -at.x - at.y + 0.02)) * (0.88 + 0.16 * stone.w);
    return mix(color, tone, lies * smoothstep(0.02, -0.02, length(at) - size));
}

vec3 court(vec2 p)
{
    int paving = int(_Style.x);
    vec2 stone = vec2(1.0, rough.x + 0.25 * sin(length(p) * 16.0 + rough.y * 5.0) * step(2.0, length(p)));
    if (paving == Rings)
        stone = rings(p, RingWidth);
    else if (paving == Planks)
        stone = courses(p, vec2(3.1, 0.5), 0.37) + vec2(0.006, (noise(p * vec2(1.2, 22.0)) - 0.5) * 0.6);
    else if (paving == Bricks)
        stone = courses(p, BrickSize, 0.5);
    else if (paving == Slabs)
        stone = slabs(p * 0.8);
    else if (paving == Plates)
        stone = plates(p);
    else if (paving == Mirror)
        stone = vec2(slabs(p * 0.45).x * 2.0 + 0.028, 0.1 + smoothstep(0.3, 0.9, noise(vec2(p.x + p.y * 0.8, p.x * 0.1) * 1.3)) * 0.9);
    else if (paving == Bronze)
        stone = bronze(p);
    else if (paving == Tiles)
        stone = courses(vec2(p.x + p.y, p.x - p.y) * 0.7071, vec2(TileSize), 0.0);

    float gap = stone.x + (rough.z - 0.5) * 0.03;
    vein = smoothstep(0.042, 0.012, gap) + 0.35 * smoothstep(0.16, 0.02, gap);
    vec3 color = mix(_stoneB.rgb, _stoneA.rgb, 0.25 + 0.6 * stone.y + (rough.y - 0.5) * 0.5);
    if (paving == Planks)
        color = _deck.rgb * (0.9 + 0.16 * stone.y);
    color *= 0.96 + 0.08 * rough.z;
    // Edges catch the light on one side and lie in the shade on the other, and some stones have burst.
    vec2 slope = vec2(dFdx(stone.x), dFdy(stone.x));
    color *= 1.0 + 0.11 * dot(slope, vec2(0.6, -0.8)) / max(length(slope), 1e-6) * smoothstep(0.105, 0.06, gap);
    if (paving == Earth)
    {
        // Swept in wide arcs, with pebbles and dry cracks.
        float swept = sin(length(p - vec2(1.2, 3.0)) * 21.0 + 5.0 * rough.y);
        color *= 1.0 + 0.035 * swept - 0.2 * smoothstep(0.014, 0.004, abs(noise(p * 1.3) - 0.5 + (rough.z - 0.5) * 0.12)) * smoothstep(0.5, 0.6, noise(p * 0.6 + 30.0));
        color = pebbles(color, p, 0.10 + 0.3 * smoothstep(3.4, 4.6, length(p)));
    }
    else if (paving != Planks && paving != Bronze)
    {
        float crack = abs(noise(p * 1.5 + floor(stone.y * 40.0)) - 0.5 + (rough.z - 0.5) * 0.10);
        color *= 1.0 - 0.24 * smoothstep(0.016, 0.004, crack) * step(0.66, stone.y);
    }
    color = mix(paving == Planks ? _deck.rgb * 0.62 : _joint.rgb, color, smoothstep(0.012, 0.042, gap));
    if (int(_Style.y) == Worn)
        color = mix(color, mix(_grassB.rgb, _joint.rgb, 0.5), smoothstep(0.52, 0.64, rough.x) * smoothstep(0.12, 0.02, gap) * 0.9);
    color = mix(color, _inlay.rgb, min(inlay(p, int(_Style.z)), 1.0) * 0.58);
    if (int(_Style.z) == Valour)
        return arena(color, p);
    if (int(_Style.z) == Heaven)
        return heaven(color, p);
    if (int(_Style.z) == Gems)
        return gems(color, p);
    return int(_Style.z) == Sun ? carpet(color, p) : color;
}

// The distance from the slabs of a worn court, each of which is whole.
float offSlabs(vec2 p)
{
    float laid = 3.0;
    float bare = 3.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 middle = middleOf(floor(p) + vec2(x, y));
            float far = length(p - middle);
            if (length(middle) < 3.75)
                laid = min(laid, far);
            else
                bare = min(bare, far);
        }
    return (laid - bare) * 0.5;
}

// The same for stones in courses, whose middles lie within reach.
float offCourses(vec2 p, vec2 size, float shift, float reach)
{
    float away = 3.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            float course = floor(p.y / size.y) + float(y);
            vec2 middle = vec2(floor(p.x / size.x + course * shift) + float(x) + 0.5 - course * shift, course + 0.5) * size;
            vec2 off = abs(p - middle) - size * 0.5;
            if (length(middle) < reach)
                away = min(away, length(max(off, 0.0)) + min(max(off.x, off.y), 0.0));
        }
    return away - 0.03;
}

// The distance from the court's edge; negative on it.
float offCourt(vec2 p)
{
    int outline = int(_Style.y);
    vec2 q = abs(p);
    int paving = int(_Style.x);
    if (outline == Worn && paving == Slabs)
        return offSlabs(p * 0.8) / 0.8;
    if (outline == Worn && paving == Bricks)
        return offCourses(p, BrickSize, 0.5, 4.45);
    if (outline == Worn && paving == Tiles)
        return offCourses(vec2(p.x + p.y, p.x - p.y) * 0.7071, vec2(TileSize), 0.0, 4.65);
    if (outline == Worn && paving == Rings)
        return length(p) - 6.0 * RingWidth;
    if (outline == Worn)
        return length(p) - 4.6 - (swell(p * 0.9) - 0.5) * 0.9;
    if (outline == Square)
        return max(q.x - 4.1, q.y - 4.3);
    if (outline == Octagon)
        return max(max(q.x, q.y), (q.x + q.y) * 0.7071) - 4.4;
    return length(p) - 4.55;
}

// The distance from the middle of the path, which leads from the court towards the viewer, and in a ring from court to court.
float offPath(vec2 inField)
{
    vec2 far = abs(inField);
    if (_Ring.z > 0.0)
        return abs(far.x + far.y - _Ring.z + 0.5 * sin((far.x - far.y) * 0.5)) * 0.7071;
    return inField.y < 0.0 ? abs(inField.x + 0.25 * sin(inField.y * 0.9 + 1.2)) : 9.0;
}

// The distance from the nearest shore; negative on the water. Pools end before the path, and before the next area of a ring, which doesn't
// know them. A lake lies under all areas, and the path crosses it on stepping stones.
float offWater(vec2 p, float fromPath)
{
    const float lake = -8.0, bend = 0.8;
    float away = 9.0;
    for (int i = 0; i < int(_Counts.x); i++)
    {
        // What reaches across a ring's path would be left as a puddle there.
        bool isAcross = _Ring.z > 0.0 && (abs(p.y) - p.x) * (abs(_Pools[i].y) - _Pools[i].x) < 0.0;
        float shore = (length((p - _Pools[i].xy) / _Pools[i].zw) - 1.0) * min(_Pools[i].z, _Pools[i].w);
        away = isAcross ? away : min(away, shore);
    }
    if (away < lake)
        return away;
    float land = 1.6 - fromPath + (rough.x - 0.5) * 0.8;
    if (_Ring.z > 0.0)
        land = max(land, 1.4 - (_Ring.z - abs(p.y) - p.x) * 0.7071 + (rough.x - 0.5) * 2.6);
    float corner = max(bend - abs(away - land), 0.0);
    return max(away, land) + corner * corner / (4.0 * bend) + (rough.y - 0.5) * 0.7;
}

vec3 water(vec2 p, float depth)
{
    vec3 color = mix(_waterA.rgb, _waterB.rgb, smoothstep(0.0, 1.2, depth) * (0.35 + 1.0 * rough.x));
    float ripple = smoothstep(0.74, 0.80, noise(vec2(p.x * 1.3, p.y * 7.0 + rough.y * 3.0)));
    float foam = line(depth - 0.05, 0.05) + line(depth - 0.32, 0.02) * step(0.45, rough.z);
    return mix(color, _waterA.rgb * 0.7 + 0.42, min(ripple * 0.55 + foam * 0.8, 1.0));
}

// Tufts of grass, drawn upright, and flowers in patches.
vec3 tufts(vec3 color, vec2 p)
{
    vec4 tuft = strewn(p * 0.72, 3.0);
    vec2 at = vec2(dot(tuft.xy, vec2(upright.y, -upright.x)), dot(tuft.xy, upright) + 0.12) / (0.75 + 0.5 * tuft.w);
    float grown = step(tuft.z, 0.25 + 0.5 * smoothstep(0.40, 0.60, noise(p * 0.5 + 60.0)));
    color = mix(color, color * vec3(0.80, 0.84, 0.86), grown * smoothstep(1.0, 0.7, length(at * vec2(5.0, 12.0))));
    for (int i = -2; i <= 2; i++)
    {
        float blade = float(i);
        float along = at.y / (0.32 - 0.05 * abs(blade) + 0.03 * sin(blade * 4.0 + tuft.w * 9.0));
        float away = abs(at.x - blade * (0.022 + 0.045 * along * along)) - 0.024 * (1.0 - along);
        vec3 tone = i == -1 || i == 1 ? mix(_grassA.rgb, _grassC.rgb, 0.6) : _grassB.rgb * vec3(0.70, 0.78, 0.76);
        color = mix(color, tone, grown * smoothstep(0.006, -0.006, away) * step(0.0, along) * step(along, 1.0));
    }

    // Rows of a grid would be seen in a patch, so the grid is turned and bent.
    vec4 flower = strewn(mat2(2.4, 1.8, -1.8, 2.4) * p + 0.3 * vec2(sin(p.y * 2.3), sin(p.x * 1.9)), 31.0);
    float petals = 0.145 + 0.05 * cos(atan(flower.y, flower.x) * 5.0 + flower.z * 6.0);
    float far = length(flower.xy);
    float blooms = smoothstep(0.62, 0.64, noise(p * 0.8 + 40.0) + 0.15 * flower.z) * step(0.50, flower.w);
    color = mix(color, color * 0.78, blooms * smoothstep(0.03, -0.03, length(flower.xy + vec2(0.03, -0.05)) - 0.18) * 0.6);
    color = mix(color, mix(_petal.rgb, vec3(1.0), 0.4 * step(0.6, flower.z)), blooms * smoothstep(0.02, -0.02, far - petals));
    return mix(color, vec3(1.0, 0.84, 0.45), blooms * smoothstep(0.02, -0.02, far - 0.05));
}

// Bare ground that has burst, with its veins in the colour of the court's joints.
vec3 cracks(vec3 color, vec2 p)
{
    vec2 plate = slabs(p * 0.62 + (vec2(noise(p * 2.6), noise(p.yx * 2.6 + 8.0)) - 0.5) * 0.3);
    float open = smoothstep(0.42, 0.62, noise(p * 0.45 + 12.0));
    float gap = plate.x - 0.016 * open;
    color *= 0.90 + 0.2 * plate.y;
    color *= 1.0 + 0.16 * smoothstep(0.075, 0.045, gap) * smoothstep(0.01, 0.03, gap);
    color = mix(color, color * 0.55, smoothstep(0.024, 0.008, gap));
    return mix(color, _joint.rgb, open * (smoothstep(0.0, -0.014, gap) + 0.22 * smoothstep(0.14, 0.0, gap)));
}

// How high a crest of snow or sand rises at a point, from 0 to 1. Each runs out at both ends.
float crest(vec2 p, float number)
{
    float runs = smoothstep(0.42, 0.60, swell(p * 0.34 + 17.0 * hash(vec2(mod(number, DriftRows), 4.0))));
    // The rows would meet in the middle of a ring.
    return _Ring.z > 0.0 ? runs * smoothstep(4.0, 8.0, length(p)) : runs;
}

// Snow or sand that the wind has heaped up: soft hills, one before the other, each with a bright crest before the shade on the next.
vec3 drifts(vec2 p)
{
    float hill = _Ring.z > 0.0 ? atan(p.x, p.y) / FullTurn * DriftRows : p.y / 1.64;
    hill += 2.4 * swell(p * 0.30) + 0.4 * swell(p * 0.9 + 7.0);
    float number = floor(hill);
    float above = hill - number;
    float shade = crest(p, number);
    float light = crest(p, number + 1.0);
    vec3 color = mix(_grassA.rgb, _grassC.rgb, 0.45 + 0.5 * swell(p * 0.25 + 9.0));
    color = mix(color, _grassB.rgb, 0.85 * shade * smoothstep(0.5 * shade + 0.01, 0.0, above));
    color = mix(color, _bank.rgb, 0.75 * light * smoothstep(1.0 - 0.55 * light, 1.0, above));
    return mix(color, _bank.rgb, max(light * smoothstep(0.955, 0.975, above), shade * smoothstep(0.03, 0.01, above)));
}

// The slabs of the path, each of which is whole.
vec3 path(vec3 color, vec2 inField, float away, float dry)
{
    const float size = 1.2;
    if (away > 2.0)
        return color;
    vec2 cell;
    vec2 slab = slabs(inField * size, cell);
    color = mix(color, _dirt.rgb, smoothstep(1.5, 0.9, away) * 0.5 * dry);
    if (offPath(middleOf(cell) / size) > 0.95)
        return color;
    vec3 stone = mix(_stoneB.rgb, _stoneA.rgb, 0.3 + 0.6 * slab.y) * (0.96 + 0.08 * rough.z);
    color = mix(color, color * vec3(0.72, 0.70, 0.78), smoothstep(0.0, 0.05, slab.x));
    return mix(color, stone, smoothstep(0.045, 0.07, slab.x));
}

vec3 petals(vec3 color, vec2 p)
{
    vec2 cell = floor(p);
    if (hash(cell + 11.0) <= 0.86 || _land.z > 0.0)
        return color;
    vec2 chance = vec2(hash(cell), hash(cell + 5.0));
    float turn = chance.x * 6.0;
    vec2 at = (p - cell - 0.2 - 0.6 * chance) * mat2(cos(turn), sin(turn), -sin(turn), cos(turn));
    return mix(color, _petal.rgb * (0.9 + 0.1 * chance.y), smoothstep(0.085, 0.06, length(at * vec2(1.0, 1.7))) * 0.9);
}

vec3 surroundings(vec2 p, vec2 inField, float outside)
{
    if (int(_Style.w) == Sand)
        return sand(p, outside);
    if (int(_Style.w) == Clouds)
        return clouds(p);
    if (int(_Style.w) == Terrace)
        return terrace(p);
    float fromPath = offPath(inField) + (rough.y - 0.5) * 0.5;
    float shore = offWater(p, fromPath);
    float dry = smoothstep(-0.015, 0.015, shore);
    vec3 color = _land.z < 1.0 ? meadow(inField) : vec3(0.0);
    if (_land.y > 0.0)
        color = mix(color, cracks(color, inField), _land.y);
    if (_land.z > 0.0)
        color = mix(color, drifts(inField), _land.z);
    color = mix(color, _dirt.rgb, smoothstep(0.5, 0.0, outside + (rough.y - 0.5) * 0.3) * 0.5);
    if (_land.x > 0.0)
        color = mix(color, tufts(color, inField), _land.x * smoothstep(0.15, 0.3, outside));
    color = mix(color, _bank.rgb * (0.94 + 0.12 * rough.z), smoothstep(0.42, 0.2, shore));
    if (_land.x + _land.y > 0.0)
        color = pebbles(color, inField, 0.05 + 0.4 * smoothstep(0.9, 0.1, outside) + 0.35 * smoothstep(0.5, 0.1, abs(shore - 0.35)));
    if (dry < 1.0)
        color = mix(water(p, min(-shore, outside + 0.1)), color, dry);
    return path(color, inField, fromPath, dry);
}

// The low sun reaches the land in broad shafts, between the shade of hills and crowns that nobody sees. There is less shade on the court, so that the eye
// finds the fight.
vec3 sunlit(vec3 color, vec2 inField, float outside)
{
    vec2 along = mat2(0.83, 0.56, -0.56, 0.83) * inField;
    float shade = swell(along * vec2(0.15, 0.40) + 5.0) + 0.07 * noise(along * vec2(0.9, 2.0)) + 0.10 * smoothstep(-1.5, 3.0, outside);
    return color * mix(vec3(1.08, 1.05, 0.98), vec3(0.75, 0.73, 0.89), smoothstep(0.56, 0.63, shade));
}

vec3 lit(vec3 color, vec2 p)
{
    float light = 0.0;
    for (int i = 0; i < int(_Counts.y); i++)
        light += 1.0 - smoothstep(0.0, _Lights[i].z, length(p - _Lights[i].xy));
    light = min(light, 1.1) * 0.62 * _lamp.a;
    color = 1.0 - (1.0 - color) * (1.0 - _lamp.rgb * light);
    // Lamps lighten shadows. These come last, so that each can be taken away again with what casts it and leaves no bright spot.
    shadow = texture(_Shadows, uv).r * (1.0 - light);
    return mix(color, color * vec3(0.55, 0.53, 0.76), shadow * 0.76);
}

void main()
{
    vec2 p = _Shown.xy + uv * _Shown.zw;
    // What continues into the next area of a ring is measured from the ring's middle.
    vec2 inField = mat2(_Ring.y, -_Ring.x, _Ring.x, _Ring.y) * (p - vec2(_Ring.z, 0.0));
    p.y = -p.y; // Field coordinates grow towards the viewer.
    upright = _Ring.z > 0.0 ? normalize(vec2(inField.y, -inField.x)) : vec2(0.0, 1.0);
    float fine = noise(inField * 6.0 + 3.0) * 0.65 + noise(inField * 13.0) * 0.3;
    float middling = noise(inField * 1.7 + 7.0) * 0.5 + noise(inField.yx * 3.4) * 0.25 + fine * 0.22;
    rough = vec3(noise(inField * 0.55) * 0.5 + noise(inField.yx * 1.1 + 5.0) * 0.25 + middling * 0.22, middling, fine);

    float outside = offCourt(p);
    vec3 color = vec3(0.0);
    if (outside > -0.05)
        color = surroundings(p, inField, outside) * (1.0 - 0.2 * smoothstep(0.25, 0.0, outside));
    // The stones are raised, so the viewer sees their nearer sides.
    if (outside > -0.05 && outside < 0.2 && int(_Style.x) != Earth)
        color = mix(color, (int(_Style.x) == Planks ? _deck.rgb : _stoneB.rgb) * vec3(0.70, 0.67, 0.76), smoothstep(0.03, 0.005, offCourt(p - vec2(0.0, 0.10))));
    if (outside < 0.02)
        color = mix(color, court(p), smoothstep(0.02, -0.02, outside));
    if (int(_Style.y) != Worn)
    {
        vec3 kerb = int(_Style.x) == Planks ? _deck.rgb * 0.8 : _stoneA.rgb * 1.03;
        color = mix(color, kerb * 0.68, line(outside + 0.13, 0.17));
        // The kerb is hewn from pieces, each with a small inlay.
        float piece = (fract(atan(p.y, p.x) / FullTurn * 56.0) - 0.5) * length(p) * FullTurn / 56.0;
        float joint = smoothstep(0.225, 0.245, abs(piece) + 0.25 - length(p) * FullTurn / 112.0);
        kerb = mix(kerb * (0.95 + 0.1 * rough.z), kerb * 0.70, joint);
        kerb = mix(kerb, mix(_inlay.rgb, kerb, 0.25), smoothstep(0.01, -0.01, abs(piece) * 0.7 + abs(outside + 0.13) - 0.065));
        color = mix(color, kerb, line(outside + 0.13, 0.125));
    }
    color = petals(petals(color, inField * 2.1), inField * 3.3 + 9.0);
    // Those who fight between fires stand in their warm light, and the land round them lies in the dark.
    color *= mix(vec3(1.0), mix(_fires.rgb * 1.45, vec3(0.50, 0.52, 0.72), smoothstep(2.4, 7.0, length(p))), _fires.a);
    // The distance from single slabs jumps, and the shade would have hard edges there.
    color = lit(sunlit(color, inField, length(p) - 4.55), p);
    // The light gathers where the fight is, which moves on in a ring.
    if (_Ring.z == 0.0)
        color *= mix(1.08, 0.78, smoothstep(1.5, 8.0, length(p)));
    if (_Ring.z > 0.0)
        color = mix(color, _mist.rgb, smoothstep(-2.4, -0.6, length(inField) - _Ring.w + (rough.x - 0.5) * 2.0));
    // Half of the alpha tells of joints, and the other half of shadows, which can be taken away again.
    result = vec4(color, 0.5 + 0.5 * shadow - 0.5 * min(vein, 1.0) * smoothstep(0.02, -0.02, outside));
}
