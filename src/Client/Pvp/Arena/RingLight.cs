namespace Game;

/// <summary>
/// Lets a famous court answer to the fight: a gong sounds when those who fight have come, and at every fall and each new act a drum beats and the fires
/// leap up.
/// </summary>
public class RingLight : Component
{
    /// <summary>The seconds in which the fires calm down.</summary>
    const float Burning = 1.2f;

    /// <summary>How much brighter the fires are after a fall, and the lag, reach and strength of the light round the last one of a team.</summary>
    const float Brightest = .35f, Lag = .5f, Reach = 3.2f, Strongest = .6f;

    /// <summary>Whether the ground glows under somebody who stands alone against the other side.</summary>
    public bool ShowsLast = true;

    static readonly Color glow = new(1, .6f, .28f);

    Field land = null!;
    Scenery scenery = null!;
    Onlookers onlookers = null!;
    TeamActs? acts;
    int act;
    Sound? drum;
    Vector3 alone;
    double answered = double.NegativeInfinity;
    float lit, speed;

    protected override void OnStarted()
    {
        land = Object.Get<Field>()!;
        onlookers = Object.Get<Onlookers>()!;
        acts = Object.Get<TeamActs>();
        drum = UResources.Load<Sound>("Audio/skill/drum");
    }

    protected override void OnLateFrame()
    {
        if (!GameManager.ins)
            return;
        if (!scenery)
            scenery = Object.GetBelow<Scenery>()!;
        var isAlone = false;
        foreach (var side in CharacterManager.allCharacters.Values)
        {
            if (side.Count != 1)
                continue;
            isAlone = !GameManager.ins.gameIsOver;
            alone = side[0].characterRenderer.Standing;
        }
        if (CharacterManager.Ins.Slain)
            Answer(drum);

        if (acts && acts.Act > act)
        {
            act = acts.Act;
            onlookers.Thrill();
            Answer(drum);
        }

        var age = (float)(Time.Now - answered);
        scenery.Blaze = Brightest * Math.Max(Math.Max(1 - age / Burning, 0), acts ? acts.Risen / 2 : 0);
        if (!ShowsLast)
            return;
        lit = Maths.Smooth(lit, isAlone ? 1 : 0, ref speed, Lag);
        land.Shine(glow.WithAlpha(Strongest * lit), alone, Reach, beyond: 0);
    }

    void Answer(Sound? sound)
    {
        answered = Time.Now;
        if (AudioController.Instance is var audio && audio)
            audio.PlayGameSfx(sound);
    }
}
