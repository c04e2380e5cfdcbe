namespace Game;

/// <summary>
/// Tells which of two teams presses forward: now and then the one that has lost less life of late. In between, both stand in their lines. With each
/// advance the court turns a little under them, as if the view went round the fight.
/// </summary>
sealed class Onrush
{
    /// <summary>The seconds of an advance, and those until the next one.</summary>
    const float Advance = 5, Pause = 1.8f;

    /// <summary>How many fighters a side needs for it.</summary>
    const int Least = 3;

    /// <summary>How far the court turns to each side, in degrees, and its lag.</summary>
    static float Farthest => App.Television ? 13 : 10;
    const float Lag = 1.5f;

    (float Ours, float Theirs) life;
    double until = double.NegativeInfinity;
    bool? ours;

    /// <summary>To which side it has turned: -1, 0 or 1.</summary>
    int side;
    float speed;

    /// <summary>Degrees by which the court has turned.</summary>
    public float Turn { get; private set; }

    /// <returns>Whether the player's side presses forward or the other one, or null if neither does.</returns>
    public bool? Choose(Span<CrowdMember> all)
    {
        Turn = Maths.Smooth(Turn, side * Farthest, ref speed, Lag);
        var (now, own, foes) = ((Ours: 0f, Theirs: 0f), 0, 0);
        foreach (var member in all)
        {
            var health = member.Body.characterHealth;
            var share = health.HP / health.HPMax;
            if (member.Body.IsOurs)
                (now.Ours, own) = (now.Ours + share, own + 1);
            else
                (now.Theirs, foes) = (now.Theirs + share, foes + 1);
        }
        if (Math.Min(own, foes) < 2 || ours is { } pressing && (pressing ? own : foes) < Least)
            return ours = null;
        // Nobody leaves his place while somebody has the stage.
        if (Time.Now < until || HighLightCamera.IsTaken || GameManager.ins.IsEnding)
            return ours;
        bool? next = ours is null && double.IsFinite(until) ? life.Ours - now.Ours <= life.Theirs - now.Theirs : null;
        if (next is { } isOurs && (isOurs ? own : foes) >= Least)
            (ours, side) = (isOurs, Math.Clamp(side + (isOurs ? 1 : -1), -1, 1));
        else
            (ours, life) = (null, now);
        until = Time.Now + (ours is null ? Pause : Advance);
        return ours;
    }
}
