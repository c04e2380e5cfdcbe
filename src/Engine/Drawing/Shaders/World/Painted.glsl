in vec3 clearest; // how much clearer than the mean of tint and white the tone between them is

// Turns dark greys into shades of the tint, and keeps white.
vec3 painted(vec4 color, float light)
{
    return tint.rgb * (min(2.0 * color.r, color.a) - light) + (tint.a + clearest * (1.0 - light / max(color.a, 0.001))) * light;
}
