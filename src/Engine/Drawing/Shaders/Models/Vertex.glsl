#version 330
// The vertex shader of models. Each vertex is skinned to two nodes; the outline is the same model pushed outwards.
layout(location = 0) in vec3 point;
layout(location = 1) in vec3 direction;
layout(location = 2) in vec4 outwards; // w: how wide the outline is here
layout(location = 3) in vec4 nodes; // two node indices, the weight of the second, glow
layout(location = 4) in vec4 color; // alpha: gloss
layout(location = 5) in vec3 root; // where a thing stands on its field, and in place of the height where its depth is; x of a figure: 1 for its head, -1 for its tail, y: minus the number of its Stuff, z: how far it follows the node after the second one
uniform mat4 _Matrix;
uniform vec4 _Nodes[126]; // three matrix rows per node and feature of the face, and the depths of things
uniform float _Line; // in pixels; 0 draws the model itself
uniform float _Behind; // how far behind the model its outline lies
uniform float _Before; // how far before itself the model is drawn, so that no scenery cuts into it; below 0, how far behind, as a share of its distance
uniform vec4 _Head; // where the head of a fighter is, and how large he is; 0 for others
uniform vec4 _Wind; // how far the model bends with height, and how fast
uniform float _Time;
uniform float _Brightness = 1.0; // above 1, edges shine too
uniform vec4 _Color;
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0); // alpha: its strength
uniform vec4 _Side = vec4(0.0);
uniform vec4 _Flares[6]; // for each light its place and 1 / its squared reach, then its colour
out vec3 place;
out vec3 spot; // position in the rest pose
out vec3 normal;
out vec4 paint; // alpha: gloss
out float glow;
out vec3 toEye;
out vec4 kept; // how much of its colour is seen, and its alpha
out vec3 added; // what flash and mist add to it
out vec3 flare; // light of the effects near it
out vec4 made; // how deep its folds are, how hairy and how metallic it is, and how far it lies beside the middle of its cloth or hair
flat out vec3 sunColor, shadeColor, rimColor, backColor; // the same everywhere, but a processor that draws reads them faster so than as uniforms of each pixel
out vec4 lit; // its colour in this light
out vec4 inked; // the colour of its line

#include Models/Shading

const int Onlookers = 3, Rolling = 13; // the nodes of a field's things, as far as their light depends on them
const int ThingsLight = 42;

vec3 carried(int node, vec4 p)
{
    return vec3(dot(_Nodes[node], p), dot(_Nodes[node + 1], p), dot(_Nodes[node + 2], p));
}

// Skirts hang between both legs, so their second node is two.
vec3 carried(int first, int second, vec4 p)
{
    vec3 other = carried(second, p);
    if (root.y <= 0.0 && root.z > 0.0)
        other = mix(other, carried(second + 3, p), root.z);
    return mix(carried(first, p), other, nodes.z);
}

// How far the land has fallen away here, beyond its crest, which is curved like that of a hill. Ground falls alike.
float fallen()
{
    float aside = dot(place.xz - _Light[0].xz, vec2(_Light[7].y, -_Light[7].x));
    float past = max(dot(place.xz, _Light[7].xy) - _Light[7].z + 0.015 * aside * aside, 0.0);
    return _Light[7].w * past * past / (past + 1.5);
}

// Things that would hide a fighter are drawn far below, where nobody sees them.
float below()
{
    int at = int(root.y);
    return at > 0 ? _Nodes[at / 4][at % 4] : 0.0;
}

// How far behind itself a point may be drawn before the ground hides it.
float overGround()
{
    return 0.9 * max(place.y, 0.0) / max(toEye.y, 0.1);
}

// How far before itself a point is drawn. Arms and weapons pass behind the head that they belong to, so that nothing of a fighter's own covers his face.
// What is raised as high as faces are passes behind those of his neighbours, too. It lies farther back the higher it is, so that parts keep their order.
float before()
{
    const float Face = 0.35, Body = 0.2; // how far the face is drawn before itself, and how near the body may come, in heights
    const float Shoulder = 0.85, Farthest = 0.9;
    const float Back = 0.3; // how far a tail stays behind the middle of the body
    if (_Head.w <= 0.0)
        return _Before < 0.0 ? max(_Before * length(_Light[0].xyz - place), -overGround()) : _Before; // What is flat stays flat.
    // One direction for the whole figure, and ways along it: flat faces stay flat so, and layers of clothes don't cut through each other.
    vec3 axis = normalize(_Light[0].xyz - _Head.xyz);
    if (root.x < 0.0)
    {
        // It hangs behind whoever is seen from his back, too, as far as the ground lets it.
        vec2 level = axis.xz / max(length(axis.xz), 0.001);
        float past = max(dot(place.xz - _Head.xz, level) + Back * _Head.w, 0.0);
        return _Before - min(0.9 * past / max(dot(toEye.xz, level), 0.3), overGround());
    }
    float back = 0.9 * max(dot(place - _Head.xyz, axis) - Body * _Head.w, 0.0) / max(dot(toEye, axis), 0.5);
    float above = place.y - back * toEye.y - Shoulder;
    float high = max(above, 0.0);
    back += Farthest * (1.0 - exp(-high * high / (high + 0.2) / Farthest)); // With corners in this curve, layers would cut through each other there.
    if (_Line > 0.0)
        back += clamp(above + 0.2, 0.0, 0.2) * 0.2; // Or the line would come before what is thin and leans back so.
    return _Before + mix(-back, Face * _Head.w, root.x);
}

vec3 flared()
{
    vec3 light = vec3(0.0);
    for (int i = 0; i < 6 && _Flares[i].w > 0.0; i += 2)
    {
        vec3 way = _Flares[i].xyz - place;
        float near = max(1.0 - dot(way, way) * _Flares[i].w, 0.0);
        light += _Flares[i + 1].rgb * (near * max(0.45 + 0.55 * dot(normal, normalize(way)), 0.0));
    }
    return light;
}

// Far things fade into the mist. Whoever stands in the shade looks moonlit, with softer contrasts instead of dark colours, and whoever is lit looks warm. Skin
// keeps more of its own colour, or it would turn grey. All this changes so little from corner to corner that pixels need not work it out.
void veil(float haze)
{
    const vec3 Moonlight = vec3(0.3, 0.42, 0.75);
    float alpha = _AlphaValue * _Color.a;
    float flash = _Flash.a * (_Line > 0.0 ? 0.6 : 1.0);
    vec3 light = (1.0 + (_Brightness - 1.0) * vec3(1.1, 0.9, 0.6) * (1.0 - 0.4 * bare())) * alpha;
    kept = vec4(light * ((1.0 - flash) * (1.0 - haze)), alpha);
    added = light * mix(_Flash.rgb * flash, _Light[5].rgb, haze) + Moonlight * (max(1.0 - _Brightness, 0.0) * alpha);
}

// What it is made of, as far as it changes little from corner to corner.
vec4 surface()
{
    const float Hair = -1.0, Cloth = -2.0, Sleeve = -3.0, Belt = 0.50;
    const vec3 Skull = vec3(0.0, 1.075, 0.0);
    if (root.y == Hair)
        return vec4(0.0, clamp(4.5 - 26.0 * dot(point - Skull, point - Skull), 0.01, 1.0), 0.0, point.x);
    if (root.y == Cloth)
        return vec4(clamp(point.y > Belt ? 2.4 - 3.6 * point.y : 2.0 - 4.0 * point.y, 0.05, 1.0), 0.0, 0.0, point.x);
    if (root.y == Sleeve) // It is smooth inside.
        return vec4(direction.y < -0.6 ? 0.05 : clamp(1.8 - 2.4 * point.y, 0.05, 1.0), 0.0, 0.0, point.x - sign(point.x) * (0.368 - 0.28 * point.y));
    return vec4(0.0, 0.0, root.y > 0.0 ? 0.0 : clamp(7.0 * color.a - 3.2, 0.0, 1.0) * clamp(1.5 - 5.0 * glow, 0.0, 1.0), point.x);
}

// How much stronger than the body its line is: that of a translucent one stays clear, but whoever vanishes leaves no scribble behind.
float clear()
{
    return min(1.6, 1.0 / kept.a) * smoothstep(0.05, 0.4, kept.a);
}

void main()
{
    int first = int(nodes.x) * 3;
    int second = int(nodes.y) * 3;
    vec4 way = vec4(_Line > 0.0 ? outwards.xyz : direction, 0.0);
    place = carried(first, second, vec4(point, 1.0));
    place += _Wind.xyz * (point.y * sin(_Time * _Wind.w));
    place.y -= below();
    float drop = fallen();
    place.y -= drop;
    normal = normalize(carried(first, second, way));
    spot = point;
    paint = color;
    glow = nodes.w;
    float width = outwards.w;
    if (root.y > 0.0)
    {
        vec4 light = _Nodes[ThingsLight];
        paint.rgb *= 1.0 + light.x * glow;
        if (first >= Onlookers * 3 && first < Rolling * 3)
        {
            // Those in the shade have soft colours and thin lines.
            paint.rgb = mix(paint.rgb, 0.08 + 0.41 * paint.rgb * (1.0 + _Light[3].rgb), light.y);
            width *= 1.0 - 0.6 * light.y;
        }
    }
    paint.rgb *= _Color.rgb;
    toEye = normalize(_Light[0].xyz - place);
    float haze = max(smoothstep(_Light[6].x, _Light[6].y, length(_Light[0].xyz - place)), smoothstep(0.5, 9.0, drop)) * _Light[5].a;
    if (root.y <= 0.0)
        haze *= 0.2; // Whoever waits far off looks like himself.
    flare = flared();
    sunColor = _Light[2].rgb;
    shadeColor = _Light[3].rgb;
    rimColor = _Light[4].rgb * (1.0 + 12.0 * max(_Brightness - 1.0, 0.0));
    backColor = root.y > 0.0 ? vec3(0.0) : rimColor;
    made = surface();
    veil(haze);
    lit = seen(lighted(paint.rgb, paint.a, normal));
    inked = seen(_Behind > 0.0 ? _Side.rgb : outlined()) * clear();
    gl_Position = _Matrix * vec4(place, 1.0);
    float ahead = before();
    if (ahead != 0.0)
    {
        vec4 before = _Matrix * vec4(place + toEye * ahead, 1.0);
        gl_Position.z = before.z / before.w * gl_Position.w;
    }
    if (_Line > 0.0)
    {
        vec2 pixel = _Light[6].zw;
        vec2 side = (mat3(_Matrix) * normal).xy / pixel + 1e-6;
        if (_Behind > 0.0)
        {
            // Near the ground it would lie below it, and the lower half of a body would have no line.
            float far = _Before < 0.0 ? _Behind : min(_Behind, overGround());
            vec4 behind = _Matrix * vec4(place + toEye * (min(ahead, 0.0) - far), 1.0);
            gl_Position.z = behind.z / behind.w * gl_Position.w;
        }
        gl_Position.xy += normalize(side) * pixel * (_Line * width * gl_Position.w);
    }
}
