namespace Game;

/// <summary>
/// Lets the own heroes who fall before the world boss fade, so that they lie in nobody's way. When the last one has fallen, all sit down to rest at the
/// edge of the court, from where they watch the others until they come back together.
/// </summary>
public class FallenTeam : Component
{
    /// <summary>The seconds after which somebody begins to fade, and how fast bodies fade and come back.</summary>
    const float Seen = .8f, Pace = 1.6f;

    /// <summary>By how many seconds a body has to fade sooner than others to be gone.</summary>
    const float Gone = 1;

    /// <summary>Where they rest, from left to right, counted like the places of the <see cref="BossCourt"/>.</summary>
    public List<Vector2> Seats = [];

    bool rests;

    protected override void OnFrame()
    {
        if (GameModeFakeWorldBoss.Ins?.MinePlayer is not { CurrentHeros: { Count: > 0 } heroes } mine)
            return;
        rests &= mine.Rests;
        if (!rests)
        {
            var gone = 0;
            foreach (var hero in heroes)
                if (hero.Object.Get<DeathAnimation>() is { } body && body.timer > Seen)
                {
                    Fade(hero.characterHealth, Gone);
                    gone += hero.characterHealth.HasFaded ? 1 : 0;
                }
            if (gone < heroes.Count)
                return;
            rests = true;
            foreach (var hero in heroes)
                hero.characterRenderer.SitDown();
        }
        for (var i = 0; i < heroes.Count; i++)
        {
            Seat(heroes[i].characterRenderer, Seats[i + (Seats.Count - heroes.Count) / 2]);
            Fade(heroes[i].characterHealth, 0);
        }
    }

    static void Fade(CharacterHealth health, float goal)
    {
        const float least = .01f; // At 0 he would stay as he is.
        health.FadesAhead = Math.Max(Maths.MoveTowards(health.FadesAhead, goal, Pace * Time.Delta), least);
    }

    /// <summary>They keep their places in the picture while the view swings, and look past the viewer to the middle.</summary>
    void Seat(CharacterRenderer body, Vector2 seat)
    {
        const float inwards = 30;
        var (right, target) = (Place.Right, WorldBossRoadLine.Ins.CameraTarget.Position);
        body.Aside = (target + right * seat.X + Vector3.Cross(right, Vector3.Up) * seat.Y - body.transform.Position) with { Y = 0 };
        body.Turn = body.TurnToViewer(past: 0) + inwards * Math.Sign(seat.X);
    }
}
