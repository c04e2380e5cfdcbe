#version 330
// The vertex shader of ripples. They move the corners of a grid, which is far less work than moving each pixel.
layout(location = 0) in vec3 point;
layout(location = 2) in vec2 place;
uniform mat4 _Matrix;
uniform sampler2D _MainTex;
uniform float _SceneTime;
uniform vec4 _Shapes[4]; // of each ripple its centre, amplitude and frequency
uniform vec4 _Courses[4]; // its attenuation, speed, start time and an on flag
out vec2 uv;
out float away; // how far the picture is moved here

vec2 ripple(vec4 shape, vec4 course)
{
    float age = _SceneTime - course.z;
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec2 way = (place - shape.xy) * vec2(1.0, size.y / size.x);
    float distance = max(length(way), 0.0001);
    float reached = step(distance, age * course.y) * step(0.0, age) * course.w;
    float fading = max(0.0, 1.0 - distance * course.x) * exp(-age * 2.0);
    float rising = min(distance * shape.w * 0.5, 1.0); // At the very centre all directions meet, so the picture would tear there.
    return way / distance * sin((distance - age * course.y) * shape.w) * shape.z * 0.3 * fading * reached * rising;
}

void main()
{
    vec2 moved = vec2(0.0);
    float count = 0.0;
    for (int i = 0; i < 4; i++)
    {
        moved += ripple(_Shapes[i], _Courses[i]);
        count += _Courses[i].w;
    }
    // Several ripples share the strength of one. Their sum would fold the picture.
    moved /= max(count, 1.0);
    uv = place + moved;
    away = length(moved);
    gl_Position = _Matrix * vec4(point, 1.0);
}
