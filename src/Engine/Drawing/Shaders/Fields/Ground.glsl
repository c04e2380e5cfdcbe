// Draws the painted ground with the shadows of moving figures. It fills most of the picture, so what changes slowly is worked out at its corners.
uniform sampler2D _Shadows; // red: cast shadows, green: contact shadows under feet, blue: where things fade away with their painted shadows
uniform float _Casts; // 0 leaves only contact shadows
uniform vec4 _Pulse; // light that runs through the joints of the court
uniform vec4 _Wave = vec4(0.0); // the x and z from which it comes, 1 / its squared width, and how far it has come by this measure
uniform vec4 _Tint = vec4(1.0); // the light of the hour
uniform vec4 _Backlight; // a light that leaves only light and dark of all colours, and its strength
uniform vec4 _Light[8];
uniform vec4 _Shown;
uniform vec4 _Shadowed;
uniform vec4 _Hearth;
in vec4 at;
in vec3 cover;

void main()
{
    vec4 painted = texture(_MainTex, at.xy); // alpha: below a half in joints, and above it in shadows
    vec3 shade = texture(_Shadows, at.zw).rgb;
    // The painting has shadows of this depth. Their edges are taken from it too, since no other picture has quite the same.
    vec3 color = painted.rgb / (1.0 - max(min(shade.b * 8.0, 1.0), cover.z) * max(2.0 * painted.a - 1.0, 0.0) * vec3(0.342, 0.357, 0.182));
    color *= _Tint.rgb;
    if (_Backlight.a > 0.0)
        color = mix(color, _Backlight.rgb * (0.35 + 0.95 * dot(color, vec3(0.30, 0.59, 0.11))), _Backlight.a);
    color = mix(color, vec3(0.12, 0.10, 0.22), shade.g * (_Casts > 0.0 ? 0.38 : 0.55));
    color *= 1.0 - shade.r * (0.7 - _Light[3].rgb * vec3(0.546, 0.56, 0.616));
    vec2 run = place.xz - _Wave.xy;
    color += _Pulse.rgb * (max(1.0 - 2.0 * painted.a, 0.0) * max(1.0 - abs(dot(run, run) * _Wave.z - _Wave.w), 0.0));
    result = vec4(glowing(mix(color, _Light[5].rgb, cover.x), cover.y), 1.0);
}
