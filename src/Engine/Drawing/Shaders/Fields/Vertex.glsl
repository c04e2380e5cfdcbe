#version 330
// The vertex shader of ground and sky.
layout(location = 0) in vec3 point;
uniform mat4 _Matrix;
uniform vec4 _World[3]; // three rows of the world matrix
uniform vec4 _Light[8];
uniform vec4 _Gone[24]; // where shadows are taken away far off: x and z, reach, and how far they have gone
uniform vec4 _Shown; // minimum x and z, width and depth of the painting
uniform vec4 _Shadowed; // the same for the shadow texture, in world space
uniform vec4 _Hearth; // the x and z from which the ground glows, and 1 / its squared reach
out vec3 spot; // position in the mesh
out vec3 place; // position in the world
out vec4 at; // position in the painting, then in the shadow texture
out vec3 cover; // how much mist and glow cover the ground here, and how far the shadows of things have gone

// How far the land has fallen away here, beyond its crest, which is curved like that of a hill. Models fall alike.
float fallen()
{
    float aside = dot(place.xz - _Light[0].xz, vec2(_Light[7].y, -_Light[7].x));
    float past = max(dot(place.xz, _Light[7].xy) - _Light[7].z + 0.015 * aside * aside, 0.0);
    return _Light[7].w * past * past / (past + 1.5);
}

void main()
{
    vec4 p = vec4(point, 1.0);
    spot = point;
    place = vec3(dot(_World[0], p), dot(_World[1], p), dot(_World[2], p));
    float drop = fallen();
    float bare = 0.0;
    for (int i = 0; i < 24 && _Gone[i].w > 0.0; i++)
        bare = max(bare, _Gone[i].w * smoothstep(1.6, 0.8, length(place.xz - _Gone[i].xy) - _Gone[i].z));
    place.y -= drop;
    at = vec4((point.xz - _Shown.xy) / _Shown.zw, (place.xz - _Shadowed.xy) / _Shadowed.zw);
    float far = smoothstep(_Light[6].x, _Light[6].y, length(_Light[0].xyz - place)) * _Light[5].a;
    vec2 way = place.xz - _Hearth.xy;
    float near = max(1.0 - dot(way, way) * _Hearth.z, 0.0);
    cover = vec3(max(far, smoothstep(1.0, 10.0, drop)), near * near, bare);
    gl_Position = _Matrix * vec4(place, 1.0);
}
