#version 330
// Every shader begins with these lines. Colours are premultiplied with their alpha; uv2 runs from 0 to 1 across an image
// with a material of its own, wherever its sprite lies in the texture.
in vec4 tint;
in vec2 uv;
in vec2 uv2;
uniform sampler2D _MainTex;
uniform float _Time; // real seconds since the start
uniform float _SceneTime; // game seconds since the scene was loaded
out vec4 result;

float grey(vec3 color)
{
    return dot(color, vec3(0.299, 0.587, 0.114));
}

float random(vec2 cell)
{
    return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
}

// Smooth noise from 0 to 1.
float cloud(vec2 place)
{
    vec2 cell = floor(place);
    vec2 way = smoothstep(0.0, 1.0, place - cell);
    float low = mix(random(cell), random(cell + vec2(1.0, 0.0)), way.x);
    float high = mix(random(cell + vec2(0.0, 1.0)), random(cell + vec2(1.0, 1.0)), way.x);
    return mix(low, high, way.y);
}

// A slanted band of light that crosses the picture again and again.
float band(float speed, float width)
{
    float way = fract(_Time * speed * 0.25) * 2.0 - 0.5;
    return max(0.0, 1.0 - abs(uv2.x + uv2.y * 0.4 - way) / width);
}
