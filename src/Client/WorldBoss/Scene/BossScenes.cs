namespace Game;

/// <summary>Gives the fight against the world boss another scene with each life bar that he loses.</summary>
public class BossScenes : Singleton<BossScenes>
{
    /// <summary>Seconds in which the light changes and runs from his feet over the court, how bright it is there, and how far it reaches over the ground.</summary>
    const float Fading = .5f, Running = 1.1f, Brightest = 2.4f, Reach = 6.5f;

    /// <summary>One for each colour of the life bar, in the same order.</summary>
    public List<BossScene> Scenes = [];
    public Field Land;

    /// <summary>Seconds in which the land darkens for one of his great blows and lights up again, and for how long the light of the blow runs over the court.</summary>
    const float Darkening = .35f, Breaking = .9f;

    BossScene? before;
    double changedAt;

    /// <summary>How dark it is for a great blow, from 0 to 1.</summary>
    float wrath;

    public BossScene? Now { get; private set; }

    /// <summary>Lets the scene of a floor begin, and prepares the next one, so that no frame waits for it.</summary>
    public void Show(int floor, CharacterRenderer boss)
    {
        var next = Scenes[floor % Scenes.Count];
        if (next == Now)
            return;
        (before, Now, changedAt) = (Now, next, Now ? Time.Now : Time.Now - Running);
        foreach (var scene in Scenes)
            scene.Object.Active = scene == next;
        if (boss.MainRenderer is not Figure figure || !figure.Look)
            return;
        var look = Look.Find(figure.Look.Name)!;
        figure.Look = look.With(next.Wears);
        var coming = look.With(Scenes[(floor + 1) % Scenes.Count].Wears);
        coming.Prepare(Quality.Detail);
        coming.Prepare();
    }

    /// <summary>Lets the court shine and answer to a beat.</summary>
    /// <returns>What lies over sky and land.</returns>
    internal Gloom? Show(Beat? beat)
    {
        if (!Now || !GameManager.ins || !GameModeFakeWorldBoss.Ins?.Boss)
            return null;
        var age = (float)(Time.Now - changedAt);
        var faded = Math.Min(age / Fading, 1);
        var from = before ? before : Now;
        var boss = GameModeFakeWorldBoss.Ins.Boss;
        var hearth = boss.characterRenderer.Standing;
        var great = beat is { HurlsAll: true } ? beat : null;
        Land.Shine(Maths.Blend(from.Glow, Now.Glow, faded), hearth, Reach);
        Land.Storm = Maths.Blend(from.Storm, Now.Storm, faded);
        wrath = Maths.MoveTowards(wrath, great is { } ? 1 : 0, Time.Delta / Darkening);
        if (great is { HasLanded: true, SinceBlow: < Breaking and var since })
            Land.Pulse((Now.Glow * Brightest).WithAlpha(1), hearth, since / Breaking);
        else if (age < Running || Now.Beat == 0)
            Land.Pulse((Now.Glow * Brightest).WithAlpha(1), hearth, Math.Min(age / Running, 1));
        else
            Land.Pulse(Now.Glow.WithAlpha(1), hearth, (age - Running) / Now.Beat % 1);
        return Gloom.Between(Gloom.Between(from.Gloom, Now.Gloom, faded), RageLight.OfWrath(Now.SkyLow.WithAlpha(1), act: 1), wrath);
    }
}
