// What cloth, hair, metal and skin look like at each pixel: all that is too fine for the corners of a model. A processor that draws works out each branch at
// each pixel, so that there are none, and light is worked out once.
const float Hair = 1.0, Cloth = 2.0, Sleeve = 3.0;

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

vec3 shaded(vec3 base, float gloss)
{
    const float Belt = 0.50;
    bool isSleeve = stuff == Sleeve;
    float arm = isSleeve ? sign(spot.x) * (0.368 - 0.28 * spot.y) : 0.0; // the middle of what it lies round
    float turn = turned(vec2(spot.x - arm, spot.z));
    float cloth = stuff >= Cloth ? 1.0 : 0.0;
    float hair = stuff == Hair ? 1.0 : 0.0;
    float metal = stuff == 0.0 ? clamp(7.0 * gloss - 3.2, 0.0, 1.0) * clamp(1.5 - 5.0 * glow, 0.0, 1.0) : 0.0;

    float deepness = cloth * clamp(isSleeve ? 1.8 - 2.4 * spot.y : spot.y > Belt ? 2.4 - 3.6 * spot.y : 2.0 - 4.0 * spot.y, 0.0, 1.0);
    float at = 7.0 * turn + 0.3 * spot.y;
    vec3 n = normalize(normal + vec3(normal.z, 0.0, -normal.x) * (0.30 * deepness * wave(at + 0.25)));
    float front = dot(n, toEye);

    float thread = woven(turn, spot.y) * cloth;
    vec3 deep = base * base * vec3(0.77, 0.74, 0.90);
    float dark = folded(at, deepness);
    base += thread * (base.g > 0.5 ? 0.2 * (deep - base) : 0.12 * base + 0.025);

    // Metal mirrors a bright sky above a dark horizon.
    float high = 2.0 * front * (n.y + 0.4 * dot(n, sun)) - toEye.y - 0.4 * dot(toEye, sun);
    float sky = clamp(10.0 * high + 3.0, 0.0, 1.0) - 0.8 * clamp(2.6 - 16.0 * abs(high - 0.26), 0.0, 1.0);
    dark += metal * (1.0 - sky);
    base = mix(base * (1.0 + 0.12 * metal), deep, dark);

    // Strands, and a shining band round the head whose edges they fray. Locks that stand off the head have their own lines.
    vec3 skull = spot - vec3(0.0, 1.075, 0.0);
    float strand = (wave(17.0 * turn) + wave(41.0 * turn)) * clamp(4.5 - 26.0 * dot(skull, skull), 0.0, 1.0);
    float band = hair * front * clamp(2.0 - 20.0 * abs(n.y - 0.62 + 0.05 * strand), 0.0, 1.0);
    base *= 1.0 + 0.06 * hair * strand;
    base += 0.8 * band * base * (1.0 - base);

    vec3 color = lighted(base, gloss * (1.0 - 0.4 * metal), n);
    // A second light from behind, opposite the sun, draws a thin line along the other side.
    float behind = stuff < 0.0 ? 0.0 : clamp(3.8 - 10.0 * front, 0.0, 1.0) * clamp(0.3 * n.y - dot(n.xz, sun.xz), 0.0, 1.0);
    return color + rimColor * behind * max(1.0 - color, 0.0);
}
