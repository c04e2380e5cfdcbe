// The painted land with the shadows of those who move on it.
uniform sampler2D _Shadows; // red: thrown by the light, green: where feet touch the ground
uniform vec4 _Shown; // least x and z, width and depth of the painting
uniform vec4 _Shadowed; // the same of the shadows, in the world
uniform float _Softness; // how far shadows run out; 0 leaves only those at the feet
uniform float _Ring; // how far four fields lie from their middle; 0 is a single one
uniform vec4 _Light[7];

vec2 painted(vec2 field)
{
    return (field - _Shown.xy) / _Shown.zw;
}

// All fields of a ring look outwards; at their borders the grass of one runs into that of the next.
vec3 land(vec2 p)
{
    if (_Ring == 0.0)
        return texture(_MainTex, painted(p)).rgb;
    vec2 ahead = p * sign(p.y) - vec2(0.0, _Ring);
    vec2 aside = vec2(-p.y, p.x) * sign(p.x) - vec2(0.0, _Ring);
    float lead = abs(p.y) - abs(p.x);
    vec3 color = texture(_MainTex, painted(lead > 0.0 ? ahead : aside)).rgb;
    if (abs(lead) < 1.0)
        color = mix(textureLod(_MainTex, painted(lead > 0.0 ? aside : ahead), 0.0).rgb, color, smoothstep(-1.0, 1.0, abs(lead)));
    return color;
}

void main()
{
    vec3 color = land(spot.xz);
    vec2 at = (place.xz - _Shadowed.xy) / _Shadowed.zw;
    vec2 feet = texture(_Shadows, at).rg;
    color = mix(color, vec3(0.12, 0.10, 0.22), feet.g * (_Softness > 0.0 ? 0.38 : 0.55));
    if (_Softness > 0.0)
    {
        vec2 a = vec2(_Softness);
        vec2 b = vec2(_Softness, -_Softness);
        float shade = texture(_Shadows, at + a).r + texture(_Shadows, at - a).r + texture(_Shadows, at + b).r + texture(_Shadows, at - b).r;
        color = mix(color, color * _Light[3].rgb * vec3(0.78, 0.80, 0.88), shade * 0.2125);
    }
    float far = smoothstep(_Light[6].x, _Light[6].y, length(_Light[0].xyz - place)) * _Light[5].a;
    result = vec4(mix(color, _Light[5].rgb, far), 1.0);
}
