namespace Engine;

/// <summary>Colours that come over a field for a while. Its fighters keep their own light, so that they stay clear before them.</summary>
/// <param name="Low">The sky at the horizon; its alpha is how much of the mood's colours all these cover.</param>
/// <param name="High">The sky above.</param>
/// <param name="Land">What the ground and the things on it are multiplied with.</param>
public readonly record struct Gloom(Color Low, Color High, Color Land)
{
    public static Gloom Between(in Gloom from, in Gloom to, float share) =>
        new(Maths.Blend(from.Low, to.Low, share), Maths.Blend(from.High, to.High, share), Maths.Blend(from.Land, to.Land, share));

    /// <summary>The same before a strong light of this colour, whose alpha is its strength: the sky glows at the horizon and is dusky above.</summary>
    internal Gloom Before(Color light)
    {
        const float glow = .12f; // With more of it, all colours would become the same dull brown.
        if (light.A == 0)
            return this;
        var (pale, dusk) = (new Color(1, .9f, .7f), new Color(.5f, .3f, .56f));
        var lit = new Gloom(Maths.Blend(light, pale, glow).WithAlpha(1), Maths.Blend(light, dusk, .5f), Maths.Blend(light, pale, glow));
        return Between(Low.A == 0 ? lit with { Low = lit.Low.WithAlpha(0) } : this, lit, light.A);
    }

    /// <summary>What is left of a colour of the land.</summary>
    internal Color On(Color color) => Maths.Blend(color, color * Land, Low.A).WithAlpha(color.A);
}
