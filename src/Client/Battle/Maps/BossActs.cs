namespace Game;

/// <summary>
/// Shows the fight against a boss in three acts, as his rage grows: each from an angle of its own, from which all heroes are seen before him, under
/// another sky, and on ground that glows more. It stands before the <see cref="FightFraming"/> on the same object.
/// </summary>
public class BossActs : Component
{
    /// <summary>
    /// How much lower than other fights a wide picture shows a team round him, in degrees, so that he towers over all. In a duel it would have to go so far
    /// back that both were tiny.
    /// </summary>
    const float BeforeTeam = 6;

    /// <summary>The lag of the view on its way to the next act, how many degrees it turns in a second at most, and the lag of the glow.</summary>
    const float Turning = .8f, Fastest = 6, Kindling = .8f;

    /// <summary>How far his rage lights up the ground, and how much of it the edge of the sky shows. The place keeps its own colours.</summary>
    const float Hearth = 3.8f, Afterglow = .25f;

    /// <summary>
    /// How far the view goes round the boss and how much lower it looks, in degrees, the strength of the light of his rage,
    /// and the storm.
    /// </summary>
    static readonly (float Round, float Lowered, float Glow, float Storm)[] acts =
    [
        (App.Television ? 0 : 24, 0, 0, .3f), // In a high picture, what stands at the back of the court would be right behind him.
        (App.Television ? -14 : 10, 5, .5f, .5f),
        (App.Television ? 12 : 28, 6, .7f, 1),
    ];

    /// <summary>How far the light in the joints of the court has spread from his feet in the last act, and how strong it is.</summary>
    const float Spreading = 4.2f, Embers = .5f;

    /// <summary>How far it goes on round a duel with each act, so that another side of the court lies behind both, and how weakly the ground glows there.</summary>
    const float RoundDuel = 70, GlowInDuel = .12f;

    /// <summary>How far it goes round within an act, as he loses his life, so that it never rests on one picture.</summary>
    const float RoundInAct = 36;

    /// <summary>How much farther off a duel is seen when an act begins. The view comes near as he loses his life.</summary>
    const float Widest = .25f;

    /// <summary>For how many seconds the light of a great blow runs over the court, how fast it flares up, how strong it is, and how far it reaches.</summary>
    const float Breaking = .9f, Flaring = .08f, Brightest = .95f, Farthest = 6.5f;

    /// <summary>What the land shows of a boss's great blow.</summary>
    enum Wrath { None, Gathers, Breaks }

    Wrath wrath;
    float flash;

    /// <summary>Whether the view goes round the fight. Where a script has given the heroes their places, they would leave the picture.</summary>
    public bool GoesRound = true;

    /// <summary>
    /// The least lag of the view when it goes back, and when it comes near again. His opponents fly off only for a moment, and it would pump with each of his
    /// blows.
    /// </summary>
    internal (float Widening, float Closing) Lag => isOn && GoesRound ? (1.2f, 2) : default;

    Field? land;
    int act;
    float lost;
    bool isOn;
    float roundSpeed, fire, fireSpeed;
    Vector3 hearth;
    Color[] lights = new Color[3];

    /// <summary>Whether a single hero fights him, or the last one who came.</summary>
    internal bool IsDuel { get; private set; }

    /// <summary>How much farther off both duellists are seen now, as a share of the distance at which they just fit.</summary>
    internal float Wider => isOn && IsDuel && act > 0 ? Widest * Maths.Clamp01(1 - (lost - act)) : 0;

    /// <summary>How much lower still it looks while he rises for a great blow, in degrees. So it comes nearer, too.</summary>
    const float BeforeGreat = 4;

    /// <summary>Degrees by which the view has gone round the fight.</summary>
    internal float Round { get; private set; }

    /// <summary>Degrees by which it looks less steeply down. From low, it would have to go far back for one who flies away as he falls.</summary>
    internal float Lowered => !isOn ? 0 : App.Television && GoesRound && !IsDuel ? BeforeTeam + (wrath != Wrath.None ? BeforeGreat : 0) : acts[act].Lowered;

    protected override void OnStarted() => land = Place.Parent!.Object.GetBelow<Field>();

    protected override void OnLateFrame()
    {
        var boss = Boss.bossList.Find(static boss => boss && boss.Object.Active && boss.Object.Get<BossRage>()); // Not one who only leads a wave.
        // After his fall the glow dies down, but the view stays as it is until the heroes march on.
        isOn = boss;
        if (boss && boss.Object.Get<BossRage>() is { } rage)
            (act, lost, hearth, lights) = (rage.Act, rage.Lost, boss.characterRenderer.Standing, rage.Lights);
        var gestures = boss ? boss.Object.Get<BossGestures>() : null;
        var breaks = gestures && gestures.IsGreat && gestures.SinceGreat < Breaking;
        wrath = gestures && gestures.IsGreat ? breaks ? Wrath.Breaks : Wrath.Gathers : Wrath.None;
        if (gestures)
            IsDuel = gestures.IsDuel;
        var aside = IsDuel && act > 0 ? act * RoundDuel : isOn || act > 0 ? acts[act].Round : 0;
        if (IsDuel)
            aside += RoundInAct * Maths.Clamp01(lost - act);
        var round = GoesRound ? aside : 0;
        Round = Maths.Smooth(Round, round, ref roundSpeed, Turning, Fastest);
        fire = Maths.Smooth(fire, isOn ? act : 0, ref fireSpeed, Kindling);
        if (!land)
            return;
        var (now, next) = ((int)fire, Math.Min((int)fire + 1, acts.Length - 1));
        var share = fire - now;
        var strength = Maths.Blend(acts[now].Glow, acts[next].Glow, share) * (IsDuel ? GlowInDuel : 1);
        land.Shine(Maths.Blend(lights[now], lights[next], share).WithAlpha(strength), hearth, Hearth, Afterglow);
        land.Storm = Maths.Blend(acts[now].Storm, acts[next].Storm, share);
        Darken();
        flash = Maths.MoveTowards(flash, wrath == Wrath.Breaks ? 1 : 0, Time.Delta / (wrath == Wrath.Breaks ? Flaring : Breaking));
        if (flash > 0)
            land.Shine(lights[act].WithAlpha(Maths.Blend(strength, Brightest, flash)), hearth, Maths.Blend(Hearth, Farthest, flash), Afterglow);
        if (wrath == Wrath.Breaks)
            land.Pulse(lights[act].WithAlpha(1), hearth, Math.Min(gestures!.SinceGreat / Breaking, 1));
        else if (fire > 0)
            land.Smoulder(Maths.Blend(lights[Math.Max(now, 1)], lights[next], share).WithAlpha(Embers * Math.Min(fire, 1)), hearth, Spreading * (1 + fire) / 3);
    }

    /// <summary>The light comes back at once when he has fallen, not by way of the second act.</summary>
    void Darken()
    {
        const float usual = .5f, sudden = .14f;
        var lag = wrath == Wrath.None ? usual : sudden;
        var gloom = land!.Gloom;
        var next = isOn && wrath != Wrath.None ? RageLight.OfWrath(lights[act].WithAlpha(1), act) : isOn && act > 0 ? RageLight.OfAct(lights[act].WithAlpha(1), act) : gloom with { Low = gloom.Low.WithAlpha(0) };
        if (gloom.Low.A == 0)
            gloom = next with { Low = next.Low.WithAlpha(0) };
        land.Gloom = Gloom.Between(gloom, next, 1 - MathF.Exp(-Time.RealDelta / lag));
    }
}
