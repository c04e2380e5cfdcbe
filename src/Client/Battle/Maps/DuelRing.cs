namespace Game;

/// <summary>Lets two who fight alone go round each other, spring together and apart, and now and then change sides.</summary>
public class DuelRing : Formation
{
    /// <summary>How far each stands from the middle between both, from side to side, and how far he goes to and fro in depth.</summary>
    static readonly float near = App.Television ? 1.15f : .92f, far = App.Television ? 1.7f : 1.15f;
    const float Deep = 1.2f;

    /// <summary>The least change in depth with each spring, and how fast they go on round each other until the next, in a second.</summary>
    const float Least = .9f, Circling = .35f;

    Vector2 way;
    float side = 1;
    double until;
    int springs;

    internal override void Arrange(Span<CrowdMember> all)
    {
        if (!HighLightCamera.IsTaken && Time.Now >= until)
            Spring();
        way.Y -= MathF.CopySign(Circling * Time.Delta, way.Y);
        Foes = way with { X = way.X * side };
        base.Arrange(all);
    }

    void Spring()
    {
        const int untilChange = 4;
        const float passing = 1.2f;
        var looks = RandomStream.Looks;
        until = Time.Now + looks.Range(1, 1.9f);
        if (++springs % untilChange == 0)
        {
            // Each is seen while they pass, because one stays far behind the other.
            side = -side;
            way.Y = MathF.CopySign(Deep * passing, way.Y);
            return;
        }
        var deep = looks.Range(Least, Deep * 2);
        way = new(looks.Range(near, far), way.Y > 0 ? Math.Max(way.Y - deep, -Deep) : Math.Min(way.Y + deep, Deep));
    }
}
