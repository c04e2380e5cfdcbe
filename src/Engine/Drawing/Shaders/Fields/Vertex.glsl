#version 330
// The vertex shader of ground and sky.
layout(location = 0) in vec3 point;
uniform mat4 _Matrix;
uniform vec4 _World[3]; // three rows of the world matrix
uniform vec4 _Light[8];
uniform vec4 _Gone[12]; // where shadows are taken away far off: x and z, reach, and how far they have gone
out vec3 spot; // position in the mesh
out vec3 place; // position in the world
out float drop; // how far the land has fallen away here, beyond its crest
out float bare; // how far the shadows of things have gone here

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
    drop = fallen();
    bare = 0.0;
    for (int i = 0; i < 12 && _Gone[i].w > 0.0; i++)
        bare = max(bare, _Gone[i].w * smoothstep(1.6, 0.8, length(place.xz - _Gone[i].xy) - _Gone[i].z));
    place.y -= drop;
    gl_Position = _Matrix * vec4(place, 1.0);
}
