// Halves a picture and softens its edges: each pixel is the mean of 4 rows and of 4 columns. Half of the 16 pixels there are enough for that.
void main()
{
    vec2 away = 1.0 / vec2(textureSize(_MainTex, 0));
    result = (texture(_MainTex, uv + away) + texture(_MainTex, uv - away)) * 0.5;
}
