namespace Game;

/// <summary>
/// Lets the own heroes who fall before the world boss fade, so that they lie in nobody's way. When the last one has fallen, all lie side by side before
/// him until they come back together.
/// </summary>
public class FallenTeam : Component
{
    /// <summary>The seconds after which somebody begins to fade while others fight on, and how fast bodies fade and come back.</summary>
    const float Seen = .8f, Pace = 1.6f;

    /// <summary>By how many seconds a body has to fade sooner than others to be gone.</summary>
    const float Gone = 1;

    /// <summary>How fast somebody who can still be seen gets to his bed, as a part of his fall.</summary>
    const float Thrown = 14;

    /// <summary>Where the middles of their bodies lie, from left to right, counted like the places of the <see cref="BossCourt"/>.</summary>
    public List<Vector2> Beds = [];

    /// <summary>The fallen, and how far each still has to go to his bed.</summary>
    readonly List<(DeathAnimation Body, Vector3 Way)> laid = [];

    protected override void OnFrame()
    {
        if (GameModeFakeWorldBoss.Ins?.MinePlayer is not { CurrentHeros.Count: > 0 } mine)
            return;
        if (!mine.isAllMyHeroDied())
        {
            laid.Clear();
            foreach (var hero in mine.CurrentHeros)
                if (hero.Object.Get<DeathAnimation>() is { } body && body.timer > Seen)
                    Fade(hero.characterHealth, Gone);
            return;
        }
        if (laid.Count == 0)
            FindBeds(mine.CurrentHeros);
        for (var i = 0; i < laid.Count; i++)
        {
            var (body, way) = laid[i];
            var health = body.Character!.characterHealth;
            var left = health.HasFaded ? Vector3.Zero : Maths.MoveTowards(way, Vector3.Zero, Thrown * Time.Delta);
            body.Character.characterRenderer.Aside += way - left;
            laid[i] = (body, left);
            if (health.FadesAhead > 0)
                Fade(health, 0);
        }
    }

    static void Fade(CharacterHealth health, float goal)
    {
        const float least = .01f; // At 0 he would stay as he is.
        health.FadesAhead = Math.Max(Maths.MoveTowards(health.FadesAhead, goal, Pace * Time.Delta), least);
    }

    /// <summary>They keep their order from side to side, so that nobody is thrown across another.</summary>
    void FindBeds(List<Character> heroes)
    {
        var (right, target) = (Place.Right, WorldBossRoadLine.Ins.CameraTarget.Position);
        var ahead = Vector3.Cross(right, Vector3.Up);
        foreach (var hero in heroes)
            if (hero.Object.Get<DeathAnimation>() is { Size: > 0 } body)
                laid.Add((body, Vector3.Zero));
        if (laid.Count < heroes.Count)
        {
            laid.Clear(); // The last one has not begun to fall.
            return;
        }
        laid.Sort((one, other) => Vector3.Dot(one.Body.Bed, right).CompareTo(Vector3.Dot(other.Body.Bed, right)));
        for (var i = 0; i < laid.Count; i++)
        {
            var bed = Beds[i + (Beds.Count - laid.Count) / 2];
            laid[i] = (laid[i].Body, (target + right * bed.X + ahead * bed.Y - laid[i].Body.Bed) with { Y = 0 });
        }
    }
}
