namespace Game;

/// <summary>
/// Brings those together who exchange the <see cref="LeadingBlow"/>: two sides leave free ground between them, on which both meet, and at a giant one leaps up
/// now and then, strikes beside his outline and comes down again.
/// </summary>
sealed class Dashes(Crowd crowd)
{
    /// <summary>For how many real seconds nobody leaps at a giant after a leap has begun.</summary>
    const float Between = 3.2f;

    readonly List<Dash> all = [];
    double leaptAt = double.NegativeInfinity;

    /// <param name="seconds">The real seconds until the blow is struck.</param>
    /// <returns>Whether the weapon then meets the other. Otherwise he strikes from his place.</returns>
    public bool Start(Exchange blow, float seconds)
    {
        if (blow.Struck.IsGiant)
            return LeapAt(blow, seconds);
        if (crowd.Lane is not { } lane)
            return false;
        MeetIn(lane, blow, seconds);
        return true;
    }

    /// <summary>Lets both come out of their ranks, each to his own side of the middle.</summary>
    void MeetIn(Vector3 lane, Exchange blow, float seconds)
    {
        const float thrown = .3f; // The blow throws the other away from the middle.
        var apart = App.Television ? 1.6f : 1.7f;
        var farthestApart = App.Television && crowd.TeamsMeet ? 1.75f : float.PositiveInfinity; // The foremost of both teams stand near.
        // In a high picture each stands nearer to his own team, so that there is room for two pairs beside each other.
        var slant = App.Television ? 0 : 1.5f;
        var (striker, struck) = (blow.Striker, blow.Struck);
        var (from, to) = (crowd.OnGround(Home(striker)), crowd.OnGround(Home(struck)));
        lane += crowd.InWorld(BesideOthers(blow, (from + to) / 2 - crowd.OnGround(lane)));
        var isLeft = striker.IsOurs == (App.Television || blow.Side > 0); // In a high picture, those at the team's sides would stand before a comrade farther out.
        var way = crowd.InWorld(new Vector2(isLeft ? -1 : 1, striker.IsOurs ? -slant : slant)).Normalized
            * (Math.Clamp(striker.Reach, apart * striker.Stature, farthestApart * striker.Stature) / 2);
        var ahead = crowd.InWorld(App.Television ? new(1, 0) : new(0, 1));
        Add(new(striker, blow, lane + way * (1 + thrown), ahead, seconds, crowd.AisleFor(striker)));
        Add(new(struck, blow, lane - way * (1 - thrown), ahead, seconds, crowd.AisleFor(struck)));
    }

    /// <summary>Where a pair has the open ground for itself, as near to both their places as can be, so that their ways are short and lead past nobody.</summary>
    /// <param name="way">From the middle of that ground to the one between their places.</param>
    Vector2 BesideOthers(Exchange blow, Vector2 way)
    {
        blow.Side = (App.Television ? way.Y : way.X) < 0 ? -1 : 1;
        if (all.Exists(other => other.Blow is { IsOver: false } seen && seen != blow && seen.Side == blow.Side))
            blow.Side = -blow.Side;
        return App.Television ? new(0, blow.Side < 0 ? -.6f : 2.5f) : new(blow.Side * 1.5f, -.3f);
    }

    bool LeapAt(Exchange blow, float seconds)
    {
        var striker = blow.Striker;
        // Whom the player leads stays where a wide picture shows him whole, and strikes over the others' heads.
        if (App.Television && striker.IsLed || Time.RealNow < leaptAt + Between || blow.Struck.Object.Get<BossGestures>() is { Transforms: true }
            || SpotBeside(blow.Struck, striker) is not { } spot)
            return false;
        striker.LeapsTo = spot - blow.Struck.Standing;
        leaptAt = Time.RealNow;
        Add(new(striker, blow, spot, (spot - striker.Standing).Normalized, seconds));
        return true;
    }

    /// <summary>
    /// The spot in the air beside a giant from which a striker's weapon meets his shoulder, over the heads of those who stand there. It lies on the striker's own
    /// side if there is room, because he would leap past the face to the other.
    /// </summary>
    Vector3? SpotBeside(CharacterRenderer giant, CharacterRenderer body)
    {
        const float aside = .55f, over = .4f, before = .3f, high = .95f;
        var head = crowd.OnGround(((Figure)giant.MainRenderer!).UnderHead);
        var own = crowd.OnGround(Home(body)).X < head.X ? -1 : 1;
        foreach (var side in (ReadOnlySpan<int>)[own, -own])
        {
            var at = head + new Vector2(side * aside * (body.Stature + giant.Stature * giant.Breadth), -before * giant.Stature);
            if (crowd.InPicture(at, new(body, at, at)) == at)
                return crowd.InWorld(at) + Vector3.Up * (high * (giant.Stature - body.Stature) + over * body.Stature);
        }
        return null;
    }

    static Vector3 Home(CharacterRenderer body) => body.transform.Position + body.Aside;

    void Add(Dash dash)
    {
        all.RemoveAll(one => one.Body == dash.Body);
        all.Add(dash);
    }

    /// <summary>Shows all at their places, so that nothing takes another spot for that.</summary>
    public void Undo()
    {
        foreach (var dash in all)
            dash.Undo();
    }

    public void Take(float seconds)
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (!all[i].Body || !all[i].Move(seconds))
                EndAt(i);
    }

    /// <summary>Lets all stand at their places for the rest of the fight.</summary>
    public void End()
    {
        for (var i = all.Count - 1; i >= 0; i--)
            EndAt(i);
    }

    void EndAt(int index)
    {
        if (all[index].Body)
            all[index].End();
        all.RemoveAt(index);
    }
}
