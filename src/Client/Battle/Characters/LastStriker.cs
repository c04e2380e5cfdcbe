namespace Game;

/// <summary>
/// Shows who has struck a fight's last blow at the end of it: large, close to the fallen, and with his comrades round both, ready to strike. The flash of
/// the blow hides how they get there.
/// </summary>
class LastStriker : Component
{
    const float Growth = 1.3f;

    /// <summary>
    /// The places round the fallen, the striker's first, from side to side and in depth. They are for a striker at the right, and in a wide picture from
    /// the edge of the fallen.
    /// </summary>
    static readonly Vector2[] places = App.Television
        ? [new(1.8f, -.3f), new(-1.2f, .2f), new(2.9f, .9f), new(-2.45f, .9f), new(3.9f, 0)]
        : [new(1.9f, -.5f), new(-1.65f, .1f), new(.85f, 2.7f), new(-.85f, 2.8f), new(-.7f, -2.6f)];

    /// <summary>The same in a high picture for a giant, who fills its breadth.</summary>
    static readonly Vector2[] beforeGiant = [new(.95f, -2), new(-1.05f, -2.5f), new(1.6f, -3.9f), new(-1.65f, -4.1f), new(0, -5.3f)];

    /// <summary>How much farther inside the court than its edge the fallen is seen, so that the others have room there.</summary>
    static readonly Vector2 inside = new(-1.2f, -.6f);

    CharacterRenderer body = null!;

    /// <summary>Whether everybody has been given his place round the fallen.</summary>
    public static bool IsShown => !FightFraming.ShowsWinners && CharacterManager.Fighters.Any(static fighter => fighter.Object.Get<LastStriker>() is { Active: true });

    /// <returns>How the way from him to the fallen is turned in the picture, in degrees from upright, or nothing if nobody has struck.</returns>
    public static float? Show(CharacterRenderer fallen, CharacterCom? striker, IReadOnlyList<CharacterCom> winners, Camera camera)
    {
        const float end = .56f, ready = .26f, chest = .8f;
        if (winners.Count == 0 || winners.Count > places.Length || winners.Any(static winner => winner.characterRenderer.IsGiant))
            return null;
        var first = winners.MinBy(winner => striker && winner.c == striker!.c ? -1 : winner.characterRenderer.WayFrom(fallen).Length)!;
        var right = camera.Place.Right;
        var ahead = Vector3.Cross(right, Vector3.Up);
        if (Scenes.Find<Engine.Field>() is var land && land)
            fallen.Aside += (land.ToCourt(fallen.Standing, fallen.Standing, inside) - fallen.Standing) with { Y = 0 };
        if (camera.Object.Get<Crowd>() is var crowd && crowd)
            crowd.KeepNewPlaces();
        var middle = fallen.Standing;
        var side = Vector3.Dot(first.characterRenderer.WayFrom(fallen), right) < 0 ? -1 : 1;
        var isBefore = fallen.IsGiant && !App.Television;
        var edge = App.Television ? fallen.HalfWidth * fallen.Stature : 0;
        var next = 1;
        foreach (var winner in winners)
        {
            var (looks, isFirst) = (winner.characterRenderer, winner == first);
            var place = (isBefore ? beforeGiant : places)[isFirst ? 0 : next++];
            var at = middle + right * (side * (place.X + MathF.CopySign(edge, place.X))) + ahead * place.Y;
            looks.Aside = (at - looks.transform.Position) with { Y = 0 };
            looks.TurnTo(middle - at);
            looks.Turn = 0;
            looks.Feel(isFirst ? "fierce" : "bright", GameManager.ins.rejoicingDelay);
            looks.HoldStrike(isFirst ? end : ready);
        }
        var mark = first.Object.Get<LastStriker>();
        if (!mark)
            mark = first.Object.Add<LastStriker>();
        (mark.body, mark.Active) = (first.characterRenderer, true);
        first.characterRenderer.Growth = Growth;
        var (from, to) = (Seen(first.characterRenderer), Seen(fallen));
        FightFraming.Cut();
        return MathF.Atan2(from.X - to.X, to.Y - from.Y) / Maths.ToRadians;

        Vector3 Seen(CharacterRenderer who) => camera.Place.DirectionToLocal(who.transform.Position + who.Aside + Vector3.Up * (chest * who.Stature) - camera.Place.Position);
    }

    protected override void OnFrame()
    {
        const float seconds = .25f;
        if (!FightFraming.ShowsWinners && GameManager.ins.IsEnding)
            return;
        body.Growth = Maths.MoveTowards(body.Growth, 1, (Growth - 1) / seconds * Time.RealDelta);
        if (body.Growth == 1)
            Active = false;
    }
}
