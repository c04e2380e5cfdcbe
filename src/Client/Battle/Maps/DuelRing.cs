namespace Game;

/// <summary>Lets two who fight alone go round each other, and spring together and apart. Each stays on the side where the page shows his life.</summary>
public class DuelRing : Formation
{
    /// <summary>How far each stands from the middle between both, from side to side, and how far the near one may get behind the other in depth.</summary>
    static readonly float near = App.Television ? 1.2f : .92f, far = App.Television ? 1.85f : 1.2f;
    static readonly (float Least, float Most) deep = App.Television ? (-1.2f, 1.2f) : (.15f, 1.35f);

    /// <summary>The least change in depth with each spring, as a share of all, and how fast they go on round each other until the next, in a second.</summary>
    const float Least = .4f, Circling = .35f;

    /// <summary>To the far one, from side to side and in depth.</summary>
    Vector2 way = new(far, deep.Most);
    bool deepens;
    double until;

    internal override void Arrange(Span<CrowdMember> all)
    {
        if (!HighLightCamera.IsTaken && Time.Now >= until)
            Spring();
        way.Y = Math.Clamp(way.Y + (deepens ? -Circling : Circling) * Time.Delta, deep.Least, deep.Most);
        Foes = way;
        // The light behind who has the stage would hide the other one farther away.
        if (HighLightCamera.Leader is var leader && leader)
            Foes.Y = leader.characterState.union == CharacterUnion.Union_2 ? Math.Min(way.Y, 0) : Math.Max(way.Y, 0);
        base.Arrange(all);
    }

    void Spring()
    {
        var looks = RandomStream.Looks;
        until = Time.Now + looks.Range(.9f, 1.7f);
        // Whoever was nearer to the viewer springs back, and the other one forward.
        deepens = !deepens;
        var (least, most) = deep;
        var change = looks.Range(Least, 1) * (most - least);
        way = new(looks.Range(near, far), deepens ? Math.Min(way.Y + change, most) : Math.Max(way.Y - change, least));
    }
}
