namespace Game;

/// <summary>
/// Brings those together who exchange the <see cref="LeadingBlow"/>: two sides leave free ground between them, on which both meet, and at a giant one leaps up
/// now and then, strikes beside his outline and comes down again.
/// </summary>
sealed class Dashes(Crowd crowd)
{
    /// <summary>For how many real seconds nobody leaps at a giant after a leap has begun.</summary>
    const float Between = 3.2f;

    /// <summary>How much of the way from there to his own place whoever is struck keeps, so that not all meet on one spot.</summary>
    const float TowardsPlace = .15f;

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

    /// <summary>Lets both come out of their ranks onto the open ground, which one pair after the other has for itself.</summary>
    void MeetIn(Vector3 lane, Exchange blow, float seconds)
    {
        const float sooner = .15f; // He already stands there when the other reaches him.
        var middle = crowd.OnGround(lane);
        var (by, on) = App.Television ? Beside(middle, blow) : Aslant(middle, blow);
        var ahead = crowd.InWorld(App.Television ? new(1, 0) : new(0, 1));
        Add(new(blow.Striker, blow, crowd.InWorld(by), ahead, seconds, crowd.AisleFor(blow.Striker)));
        Add(new(blow.Struck, blow, crowd.InWorld(on), ahead, Math.Max(seconds - sooner, Dash.Fastest), crowd.AisleFor(blow.Struck)));
    }

    /// <summary>In a wide picture both stand side by side.</summary>
    (Vector2 Striker, Vector2 Struck) Beside(Vector2 middle, Exchange blow)
    {
        const float apart = 1.6f, thrown = .3f; // The blow throws the other away from the middle.
        var striker = blow.Striker;
        var farthestApart = !crowd.TeamsMeet ? float.PositiveInfinity : striker.Shoots ? 1.95f : 1.75f; // The foremost of both teams stand near.
        var behind = crowd.TeamsMeet ? .9f : 0; // Against a wave somebody stands in the middle of each side, and is seen over both.
        middle.Y = Maths.Blend(middle.Y + behind, crowd.OnGround(Home(blow.Struck)).Y, TowardsPlace);
        var way = new Vector2(striker.IsOurs ? -1 : 1, 0) * (Math.Clamp(striker.Reach, apart * striker.Stature, farthestApart * striker.Stature) / 2);
        return (middle + way * (1 + thrown), middle - way * (1 - thrown));
    }

    /// <summary>
    /// In a high picture one stands behind the other, and the striker to the side on which he has his place, so that both heads are seen whole. Whom the blow throws
    /// aside on the near side lands beside his comrades there, not among them.
    /// </summary>
    (Vector2 Striker, Vector2 Struck) Aslant(Vector2 middle, Exchange blow)
    {
        const float slant = 1.3f, thrown = .3f;
        var (striker, from, to) = (blow.Striker, crowd.OnGround(Home(blow.Striker)), crowd.OnGround(Home(blow.Struck)));
        var apart = striker.Shoots ? 2.3f : 1.7f; // One sees what he throws fly there.
        var way = new Vector2(from.X < to.X ? -1 : 1, striker.IsOurs ? -slant : slant).Normalized * (apart * striker.Stature);
        to = Maths.Blend(middle, to, TowardsPlace) - way / 2 + new Vector2(blow.Struck.IsOurs ? way.X * thrown : 0, 0);
        return (to + way, to);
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
