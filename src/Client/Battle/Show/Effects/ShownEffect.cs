namespace Game;

/// <summary>How effects of a fight are coloured and brought forward.</summary>
static class ShownEffect
{
    static readonly List<Particles> painted = [];

    /// <summary>Gives what bursts the shape and the colour of a figure's blows.</summary>
    public static void PaintBlow(SceneObject effect, Figure figure)
    {
        Paint(effect, figure.StrokeColor);
        if (effect.GetBelow<Particles>() is var burst && burst)
            burst.Sprite = Sprite.Find(figure.Look!.Burst);
    }

    /// <summary>Gives an effect one colour, but for the dust that it raises.</summary>
    public static void Paint(SceneObject effect, Color color)
    {
        painted.Clear();
        effect.GetAllBelow(painted);
        foreach (var particles in painted)
            if (particles.Object.Name != "dust")
                particles.StartColor = color;
        if (effect.GetBelow<Flare>() is var flare && flare)
            flare.Color = color;
    }

    /// <summary>Keeps an effect bright while others recede.</summary>
    /// <param name="isSolid">Whether it is also seen whole before everybody.</param>
    public static void BringForward(SceneObject effect, bool isSolid = false)
    {
        painted.Clear();
        effect.GetAllBelow(painted);
        foreach (var particles in painted)
            (particles.Leads, particles.IsSolid) = (true, isSolid);
    }
}
