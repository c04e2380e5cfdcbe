namespace Game;

/// <summary>The huge thing in which a great skill ends for all whom it reaches at about the same time. It stands between them.</summary>
/// <param name="strikesAt">When it is there.</param>
sealed class SharedEnding(Finale thing, double strikesAt)
{
    readonly List<CharacterRenderer> bodies = [];

    public void Add(CharacterRenderer body)
    {
        bodies.Add(body);
        Aim();
    }

    /// <summary>
    /// It follows them until it is there, and is the larger the farther apart they stand, as far as the picture has room. What rises for friends stands beside the last of
    /// them.
    /// </summary>
    public void Aim()
    {
        const float share = .3f, widest = .45f, highest = .94f, margin = .62f;
        bodies.RemoveAll(static body => !body);
        if (bodies.Count == 0 || Time.Now >= strikesAt)
            return;
        var middle = MiddleOf(bodies);
        var apart = thing.Manner == FinaleManner.Rises ? 0 : bodies.Max(body => (body.Standing - middle).Length);
        thing.Place.Position = middle;
        thing.Size = StageScenery.Tall * bodies.Max(static body => body.Stature) + apart * share;
        if (Camera.Main is var view && view)
        {
            var behind = (view.Place.Forward with { Y = 0 }).Normalized;
            if (thing.Manner == FinaleManner.Rises)
                middle += behind * bodies.Max(body => Vector3.Dot(body.Standing - middle, behind));
            var width = 1 / (view.WorldToViewport(middle + view.Place.Right).X - view.WorldToViewport(middle).X);
            thing.Size = MathF.Min(thing.Size, MathF.Min(view.HeightBelow(highest, middle) / thing.Length, widest * width / thing.Width));
            thing.Place.Position = middle - view.Place.Right * view.Excess(middle, thing.Size * thing.Width * margin); // No edge of the picture cuts it.
        }
        thing.Place.LocalScale = Vector3.One * (thing.Size / StageScenery.Tall);
    }

    public static Vector3 MiddleOf(List<CharacterRenderer> bodies)
    {
        var sum = Vector3.Zero;
        foreach (var body in bodies)
            sum += body.Standing;
        return sum / Math.Max(bodies.Count, 1);
    }
}
