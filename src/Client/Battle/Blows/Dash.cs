namespace Game;

/// <summary>The way of one fighter to the spot where all see his exchange, and back to his place. All others take him to be there.</summary>
sealed class Dash
{
    /// <summary>The fewest and the most real seconds of the way there, which ends with the blow, of the way back, and of the way back for somebody's great skill.</summary>
    internal const float Fastest = .34f, Returning = .5f;
    const float Leisurely = .6f, ForGreatSkill = .2f;

    /// <summary>The most for who strikes: one first sees him draw back his weapon, and then he rushes there.</summary>
    internal const float Rushing = .4f;

    /// <summary>
    /// How high a way leads over the straight one, as a share of its length, and for a leap at a giant. Along the aisle it stays low, because a hop there would hide who
    /// stands behind it.
    /// </summary>
    const float Hop = .08f, Arc = .9f;

    readonly Exchange blow;
    readonly Vector3 spot, ahead;
    readonly Vector3? aisle;
    readonly float going;
    Vector3 from, to, way, toAisle;
    float gone;
    bool returns;

    public CharacterRenderer Body { get; }
    public Exchange Blow => blow;

    /// <param name="spot">Where he is to stand in the world, or hang in the air.</param>
    /// <param name="ahead">The direction from one side to the other.</param>
    /// <param name="seconds">The real seconds until he has to be there.</param>
    /// <param name="aisle">Where he passes those who stand before him in his rank.</param>
    public Dash(CharacterRenderer body, Exchange blow, Vector3 spot, Vector3 ahead, float seconds, Vector3? aisle = null)
    {
        (Body, this.blow, this.spot, this.ahead, this.aisle, from) = (body, blow, spot, ahead, aisle, body.Dashed);
        going = Math.Clamp(seconds, Fastest / 2, body == blow.Striker && !blow.Struck.IsGiant ? Rushing : Leisurely);
        gone = 1 - seconds / going; // He sets off only when it is time.
    }

    /// <summary>Whether he has a reason to be there. Whom the blow throws back goes home from where he lands, and who has leapt at a giant falls again.</summary>
    bool Stays => !blow.IsOver && (Body.LeapsTo is null || blow.IsInAir) && Body.characterHealth.isAlive && !HighLightCamera.IsTaken
        && (!blow.HasLanded || Body.MainRenderer is Figure { Catching: 0 });

    /// <summary>Takes him on along his way. It begins slowly, and who strikes lands hard.</summary>
    /// <returns>False when he is back at his place.</returns>
    public bool Move(float seconds)
    {
        if (!returns && !Stays)
            (returns, from, gone) = (true, way, 0);
        if (returns)
            return Return(seconds);
        gone = Math.Min(1, gone + seconds / going);
        if (!blow.HasLanded || Body == blow.Striker) // The steps of his own swing have no part in it, but a blow throws him from there.
            to = spot - Body.Standing;
        if (aisle is { } free && !blow.HasLanded)
            toAisle = Aside(free - Body.Standing - from) with { Y = 0 };
        var share = Math.Max(0, gone);
        share *= share * (1.6f - .6f * share);
        Place(from + PartOf(to - from, share) + Vector3.Up * (4 * share * (1 - share) * (to.Y > 0 ? Arc : aisle is null ? Hop * (to - from).Length : 0)));
        return true;
    }

    bool Return(float seconds)
    {
        const float landing = .25f; // The share of the way after which he has fallen to the ground. The rest he steps.
        gone = Math.Min(1, gone + seconds / (HighLightCamera.IsTaken ? ForGreatSkill : Returning));
        var (wasInAir, fallen) = (way.Y > 0, Math.Min(gone / landing, 1));
        Place(PartOf(from, 1 - Maths.Step(0, 1, gone)) with { Y = from.Y * (1 - fallen * fallen) });
        if (wasInAir && fallen == 1)
            Body.RaiseDust();
        return gone < 1;
    }

    /// <summary>
    /// He leaves his rank before he turns aside, and comes back the same way, so that he passes nobody who stands in it. Who has others before him goes along the
    /// aisle.
    /// </summary>
    Vector3 PartOf(Vector3 way, float share)
    {
        const float each = .7f; // The share of the time that each of both takes.
        const float aside = .3f, off = .15f; // The share in which he reaches the aisle or leaves it, and after which he goes on.
        var sideways = Aside(way);
        if (aisle is null)
            return (way - sideways) * Math.Min(share / each, 1) + sideways * Math.Max((share - 1 + each) / each, 0);
        var left = Maths.Step(1 - aside, 1, share);
        return (way - sideways) * Maths.Step(off, 1 - off, share) + toAisle * (Maths.Step(0, aside, share) - left) + sideways * left;
    }

    Vector3 Aside(Vector3 way) => way - ahead * Vector3.Dot(way, ahead);

    void Place(Vector3 to)
    {
        Body.Dashed = way = to;
        Body.StandOnGround(to.Y <= 0);
    }

    /// <summary>Shows him at his place, until he moves on.</summary>
    public void Undo() => Body.Dashed = default;

    public void End()
    {
        Undo();
        Body.LeapsTo = null;
        Body.StandOnGround(true);
    }
}
