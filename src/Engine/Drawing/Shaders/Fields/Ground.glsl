// Draws the painted ground with the shadows of moving figures.
uniform sampler2D _Shadows; // red: cast shadows, green: contact shadows under feet, blue: where things fade away with their painted shadows
uniform vec4 _Shown; // minimum x and z, width and depth of the painting
uniform vec4 _Shadowed; // the same for the shadow texture, in world space
uniform float _Casts; // 0 leaves only contact shadows
uniform vec4 _Pulse = vec4(0.0); // light that runs through the joints of the court
uniform vec4 _Wave = vec4(0.0); // the x and z from which it comes, 1 / its squared width, and how far it has come by this measure
uniform vec4 _Tint = vec4(1.0); // the light of the hour
uniform vec4 _Backlight = vec4(0.0); // a light that leaves only light and dark of all colours, and its strength
uniform vec4 _Light[8];
in float drop;
in float bare;

void main()
{
    vec4 painted = texture(_MainTex, (spot.xz - _Shown.xy) / _Shown.zw); // alpha: below a half in joints, and above it in shadows
    vec2 at = (place.xz - _Shadowed.xy) / _Shadowed.zw;
    vec3 shade = texture(_Shadows, at).rgb;
    // The painting has shadows of this depth. Their edges are taken from it too, since no other picture has quite the same.
    vec3 color = painted.rgb / (1.0 - max(min(shade.b * 8.0, 1.0), bare) * max(2.0 * painted.a - 1.0, 0.0) * vec3(0.342, 0.357, 0.182));
    color *= _Tint.rgb;
    if (_Backlight.a > 0.0)
        color = mix(color, _Backlight.rgb * (0.35 + 0.95 * dot(color, vec3(0.30, 0.59, 0.11))), _Backlight.a);
    color = mix(color, vec3(0.12, 0.10, 0.22), shade.g * (_Casts > 0.0 ? 0.38 : 0.55));
    color = mix(color, color * _Light[3].rgb * vec3(0.78, 0.80, 0.88), shade.r * 0.7);
    vec2 run = place.xz - _Wave.xy;
    color += _Pulse.rgb * (max(1.0 - 2.0 * painted.a, 0.0) * max(1.0 - abs(dot(run, run) * _Wave.z - _Wave.w), 0.0));
    float far = smoothstep(_Light[6].x, _Light[6].y, length(_Light[0].xyz - place)) * _Light[5].a;
    far = max(far, smoothstep(1.0, 10.0, drop));
    vec2 way = place.xz - _Hearth.xy;
    float near = max(1.0 - dot(way, way) * _Hearth.z, 0.0);
    result = vec4(glowing(mix(color, _Light[5].rgb, far), near * near), 1.0);
}
