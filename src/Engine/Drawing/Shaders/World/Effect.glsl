in vec3 seen;
flat in vec3 ground;
uniform sampler2D _Thinned; // how strong effects may be at each place of the picture, before which distance that holds, and how strong leading ones may be
uniform vec4 _Range; // the distance which 0 stands for there, and what 1 adds to it
const float BEHIND = 0.3; // from here on an effect is behind a fighter

#include World/Painted

// Where an effect would sink into the ground, it lies on it instead of ending in a hard edge.
// uv2 holds two flags: additive blending, -1 for a leading effect, or -2 for a solid one, which hides what is behind it; and colourising.
// From 2 to 3, the latter is a blaze, which adds its soft parts to what is behind it and cools as it dissolves, its dim parts first.
void main()
{
    vec4 color = texture(_MainTex, uv);
    if (color.a == 0.0) // Most of a ring or a stroke is empty.
        discard;
    float gone = max(uv2.y - 2.0, 0.0);
    color *= clamp(1.0 + 2.5 * (color.r - 1.4 * gone), 0.0, 1.0);
    float light = max(2.0 * color.r - color.a, 0.0) * (1.0 - 0.5 * gone);
    vec3 thinned = texture(_Thinned, 0.5 + 0.5 * seen.xy / seen.z).rgb;
    float behind = clamp((seen.z - _Range.x - thinned.g * _Range.y) / BEHIND, 0.0, 1.0);
    float covering = color.a * tint.a * (1.0 - clamp(uv2.x, 0.0, 1.0)) * mix(1.0, color.a, 0.5 * clamp(uv2.y - 1.0, 0.0, 1.0));
    result = vec4(mix(color.rgb * tint.rgb, painted(color, light), min(uv2.y, 1.0)), covering) * mix(uv2.x < -1.5 ? 1.0 : uv2.x < 0.0 ? thinned.b : thinned.r, 1.0, behind);
    gl_FragDepth = min(gl_FragCoord.z, dot(ground, vec3(seen.xy / seen.z, 1.0)));
}
