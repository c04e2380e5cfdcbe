#version 330
// The common header of the shaders that paint a field once, in the colours of its mood.
in vec2 uv;
out vec4 result;

float hash(vec2 p)
{
    p = fract(p * vec2(123.34, 456.21));
    p += dot(p, p + 45.32);
    return fract(p.x * p.y);
}

// Smooth noise from 0 to 1.
float noise(vec2 p)
{
    vec2 cell = floor(p);
    vec2 way = smoothstep(0.0, 1.0, p - cell);
    float low = mix(hash(cell), hash(cell + vec2(1.0, 0.0)), way.x);
    float high = mix(hash(cell + vec2(0.0, 1.0)), hash(cell + vec2(1.0, 1.0)), way.x);
    return mix(low, high, way.y);
}

// Several octaves of noise.
float cloud(vec2 p)
{
    float sum = 0.0;
    float share = 0.5;
    for (int i = 0; i < 5; i++)
    {
        sum += share * noise(p);
        p = mat2(1.6, 1.2, -1.2, 1.6) * p;
        share *= 0.5;
    }
    return sum;
}
