namespace Engine;

/// <summary>What it does for a while, whatever its animator plays: it leaps aside, shows a blow of its own or performs.</summary>
public partial class Figure
{
    /// <summary>What limbs and feet do instead of the clip for a while, how far they have come to it, and until when.</summary>
    readonly Pose act = new(Skeleton.Figure);
    float acts;
    double actsUntil;

    /// <summary>Lets it leap, duck or parry for some real seconds, whatever its clip does meanwhile.</summary>
    /// <param name="way">The clips "act" tell what it does.</param>
    public void Act(string way, float seconds)
    {
        Take(act, "act", way);
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>Lets it stand for some real seconds where the stroke of a swing begins, with its weapon far back.</summary>
    public void WindUp(AnimationClip swing, float seconds)
    {
        TakeSwing(swing, BeginOf(swing), 1);
        act.Offsets[0].Y = -Crouch;
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>Lets it stand for some real seconds as one sees it soon after a clip has begun.</summary>
    public void Halt(AnimationClip clip, float seconds)
    {
        const float soon = .4f;
        TakeSwing(clip, soon, 0);
        act.Offsets[0].Y = Math.Min(act.Offsets[0].Y, 0); // Nobody rests in the air.
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>How deep it crouches with its weapon drawn back. Nobody waits in the air, even if he will strike from there.</summary>
    const float Crouch = .05f;

    static float BeginOf(AnimationClip swing) => swing.Trail?.From ?? .22f;

    /// <summary>Takes the limbs of a swing at this time, while body and head stay turned as they are.</summary>
    /// <param name="drawn">How far its weapon is drawn back, from 0 to 1: the chest turns farther for it than the clip says.</param>
    void TakeSwing(AnimationClip swing, float time, float drawn)
    {
        const float farther = 1.5f;
        act.Sample(swing, time);
        (act.Angles[0].Y, act.Angles[head]) = (0, Vector3.Zero);
        act.Angles[chest].Y *= Maths.Blend(1, farther, drawn);
    }

    /// <summary>The blow that it shows instead of its clip, the moment of it that is seen, when it falls, and whether it has.</summary>
    AnimationClip? strikes;
    float strikesAt;
    double fallsAt;
    bool hasFallen;

    /// <summary>Whether it shows a blow of its own, whatever its clip does.</summary>
    public bool Strikes => strikes is { } && Time.RealNow < actsUntil;

    /// <summary>The real seconds in which its weapon then flies from far back to whom it meets.</summary>
    const float Stroke = .08f;

    /// <summary>How far it draws back its weapon for that, from 0 to 1.</summary>
    internal float Drawn => Strikes && !hasFallen ? Maths.Clamp01((float)(fallsAt - Time.RealNow) / Stroke) : 0;

    /// <summary>How firmly its arm and its weapon keep to the victim in such a blow, whatever the clip does with them, from 0 to 1. They let go after it has met him.</summary>
    internal float Leads
    {
        get
        {
            const float ending = .12f;
            return Strikes ? Maths.Clamp01(1 - (float)(Time.RealNow - fallsAt - BlowWave.Freeze) / ending) : 0;
        }
    }

    /// <summary>Lets it draw back its weapon for a blow, which falls after some real seconds. It stops there until <see cref="StrikeNow"/>.</summary>
    /// <param name="blow">The clip, whose call tells when it falls.</param>
    public void Strike(AnimationClip blow, float untilBlow)
    {
        const float late = .2f;
        (strikes, fallsAt, hasFallen) = (blow, Time.RealNow + untilBlow, false);
        actsUntil = fallsAt + late;
    }

    /// <summary>The blow falls now, stands still for a moment, and is seen ending for some real seconds in all.</summary>
    public void StrikeNow(float seconds)
    {
        (fallsAt, hasFallen) = (Time.RealNow, true);
        actsUntil = fallsAt + seconds;
    }

    /// <summary>It stays far drawn back until just before the blow, so that one sees what comes, and then the weapon flies there.</summary>
    void ShowStrike(AnimationClip blow)
    {
        const float leap = .25f;
        var falls = blow.Events[0].Time;
        var since = (float)(Time.RealNow - fallsAt);
        var drawn = Drawn;
        strikesAt = hasFallen ? falls + MathF.Max(since - BlowWave.Freeze, 0) : Maths.Blend(falls, BeginOf(blow), drawn);
        TakeSwing(blow, strikesAt, drawn);
        act.Angles[chest].Y = ChestTurn(act);
        if (!hasFallen)
            act.Offsets[0].Y = Maths.Blend(-Crouch, act.Offsets[0].Y, Maths.Step(-leap, -Stroke, since));
    }

    public void EndAct() => actsUntil = 0;

    /// <summary>Real seconds in which it begins to perform, and in which it breaks off for its blow.</summary>
    const float Performing = .08f;

    /// <summary>What it performs for the viewer, and how far it has come to that from what its animator plays, from 0 to 1.</summary>
    readonly Pose feat = new(Skeleton.Figure);
    float performs;
    bool isPerforming;
    internal bool Performs => performs > .5f;

    /// <summary>
    /// Shows a moment of a clip above whatever its animator plays, until it is called without one. Meanwhile it is seen from its own height, and doesn't stand
    /// still in a blow.
    /// </summary>
    public void Perform(AnimationClip? clip, float time = 0)
    {
        isPerforming = clip is { };
        if (clip is { })
            feat.Sample(clip, time);
    }
}
