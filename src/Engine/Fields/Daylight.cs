namespace Engine;

/// <summary>The light of a mood on models and ground.</summary>
/// <param name="Tint">What the painted ground is multiplied with.</param>
readonly record struct Daylight(Color Sun, Color Shade, Color Mist, Color Tint)
{
    public static Daylight Between(in Daylight from, in Daylight to, float share) => new(
        Maths.Blend(from.Sun, to.Sun, share), Maths.Blend(from.Shade, to.Shade, share), Maths.Blend(from.Mist, to.Mist, share), Maths.Blend(from.Tint, to.Tint, share));

    public void Shine() => (Lighting.SunColor, Lighting.ShadeColor, Lighting.Mist) = (Sun, Shade, Mist);
}
