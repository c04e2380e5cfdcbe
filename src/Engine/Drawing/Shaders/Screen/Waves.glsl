// Up to four ripples, each with centre, amplitude and frequency, then attenuation, speed, start time and an on flag.
uniform vec4 _UVOffsAndAspectScale = vec4(0.0, 0.0, 1.0, 1.0);
uniform vec4 _WaveColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _Wave0ParamSet0;
uniform vec4 _Wave0ParamSet1;
uniform vec4 _Wave1ParamSet0;
uniform vec4 _Wave1ParamSet1;
uniform vec4 _Wave2ParamSet0;
uniform vec4 _Wave2ParamSet1;
uniform vec4 _Wave3ParamSet0;
uniform vec4 _Wave3ParamSet1;

vec2 wave(vec4 shape, vec4 course)
{
    float age = _SceneTime - course.z;
    vec2 way = (uv - shape.xy) * _UVOffsAndAspectScale.zw;
    float distance = max(length(way), 0.0001);
    float reached = step(distance, age * course.y) * step(0.0, age) * course.w;
    float fading = max(0.0, 1.0 - distance * course.x) * exp(-age * 2.0);
    float rising = min(distance * shape.w * 0.5, 1.0); // At the very centre all directions meet, so the picture would tear there.
    return way / distance * sin((distance - age * course.y) * shape.w) * shape.z * 0.3 * fading * reached * rising;
}

void main()
{
    vec2 moved = wave(_Wave0ParamSet0, _Wave0ParamSet1) + wave(_Wave1ParamSet0, _Wave1ParamSet1)
        + wave(_Wave2ParamSet0, _Wave2ParamSet1) + wave(_Wave3ParamSet0, _Wave3ParamSet1);
    // Several waves share the strength of one. Their sum would fold the picture.
    moved /= max(_Wave0ParamSet1.w + _Wave1ParamSet1.w + _Wave2ParamSet1.w + _Wave3ParamSet1.w, 1.0);
    vec4 color = texture(_MainTex, uv + moved);
    result = vec4(color.rgb + _WaveColor.rgb * length(moved), color.a);
}
