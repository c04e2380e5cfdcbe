// The usual look of what has no cloth, hair or metal.
uniform vec4 _Flash = vec4(1.0, 0.93, 0.85, 0.0);
uniform vec4 _Wind = vec4(0.0);

void main()
{
    vec3 n = normalize(normal);
    result = seen(backlit(lighted(paint.rgb, paint.a, n), n));
}
