// Halves a picture and softens its edges: each pixel is the mean of 4 by 4.
void main()
{
    vec2 away = 1.0 / vec2(textureSize(_MainTex, 0));
    vec2 across = vec2(away.x, -away.y);
    result = (texture(_MainTex, uv + away) + texture(_MainTex, uv - away) + texture(_MainTex, uv + across) + texture(_MainTex, uv - across)) * 0.25;
}
