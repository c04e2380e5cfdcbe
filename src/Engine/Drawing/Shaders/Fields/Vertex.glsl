#version 330
// The vertex shader of ground and sky.
layout(location = 0) in vec3 point;
uniform mat4 _Matrix;
uniform vec4 _World[3]; // three rows of the world matrix
out vec3 spot; // position in the mesh
out vec3 place; // position in the world

void main()
{
    vec4 p = vec4(point, 1.0);
    spot = point;
    place = vec3(dot(_World[0], p), dot(_World[1], p), dot(_World[2], p));
    gl_Position = _Matrix * vec4(place, 1.0);
}
