// What cloth, hair, metal and skin look like at each pixel: all that is too fine for the corners of a model. A processor that draws works out each branch at
// each pixel, so that there are none, and light is worked out once.

// From -1 to 1 and back while x grows by 1, nearly like a sine.
float wave(float x)
{
    float t = 2.0 * fract(x) - 1.0;
    return 4.0 * t * (abs(t) - 1.0);
}

// How far round its middle a point lies, from -0.5 to 0.5.
float turned(vec2 at)
{
    float t = abs(at.x) / (abs(at.x) + abs(at.y) + 0.0001) - 0.5;
    float quarter = 0.125 + t * (0.3183 - 0.2732 * t * t);
    return (at.y < 0.0 ? 0.5 - quarter : quarter) * sign(at.x);
}

// Figures woven into cloth.
float woven(float turn, float height)
{
    float column = turn * 22.0;
    vec2 cell = abs(fract(vec2(column, height * 17.0 + 0.5 * floor(column))) - 0.5);
    float far = cell.x + cell.y;
    return clamp(max(4.0 - 25.0 * far, 1.75 - 25.0 * abs(far - 0.34)), 0.0, 1.0);
}

// How much deeper a colour is in the folds of cloth, which hang from belt and shoulder and grow wider towards the hem.
float folded(float at, float deep)
{
    return 0.85 * clamp(12.0 * (-wave(at) - 1.0 + 0.55 * deep), 0.0, 1.0) * min(5.0 * deep, 1.0);
}

// A second light from behind, opposite the sun, draws a thin line along the other side.
vec3 backlit(vec3 color, vec3 n)
{
    float behind = clamp(3.8 - 10.0 * dot(n, toEye), 0.0, 1.0) * clamp((0.3 + sun.y) * n.y - dot(n, sun), 0.0, 1.0);
    return color + backColor * behind * max(1.0 - color, 0.0);
}

vec3 shaded(vec3 base, float gloss)
{
    float turn = turned(vec2(made.w, spot.z));
    float at = 7.0 * turn + 0.3 * spot.y;
    vec3 n = normalize(normal + vec3(normal.z, 0.0, -normal.x) * (0.30 * made.x * wave(at + 0.25)));
    float front = dot(n, toEye);
    float facing = dot(n, sun);

    vec3 deep = base * base * vec3(0.77, 0.74, 0.90);
    float thread = woven(turn, spot.y) * min(20.0 * made.x, 1.0);
    base += thread * (base.g > 0.5 ? 0.2 * (deep - base) : 0.12 * base + 0.025);

    // Metal mirrors a bright sky above a dark horizon.
    float metal = made.z;
    float high = 2.0 * front * (n.y + 0.4 * facing) - toEye.y;
    float sky = clamp(10.0 * high, 0.0, 1.0) - 0.8 * clamp(2.6 - 16.0 * abs(high - 0.56), 0.0, 1.0);
    base = mix(base * (1.0 + 0.12 * metal), deep, folded(at, made.x) + metal * (1.0 - sky));

    // Strands, and a shining band round the head whose edges they fray. Locks that stand off the head have their own lines.
    float strand = (wave(17.0 * turn) + wave(41.0 * turn)) * made.y;
    float band = min(100.0 * made.y, 1.0) * front * clamp(2.0 - 20.0 * abs(n.y - 0.62 + 0.05 * strand), 0.0, 1.0);
    base *= 1.0 + 0.06 * strand + 0.8 * band * (1.0 - base);

    return backlit(lighted(base, gloss * (1.0 - 0.4 * metal), n), n);
}
