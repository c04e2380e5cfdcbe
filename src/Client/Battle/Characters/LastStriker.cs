namespace Game;

/// <summary>
/// Shows who has struck a fight's last blow at the end of it: large, close to the fallen, and with his comrades round both, ready to strike. The flash of
/// the blow hides how they get there.
/// </summary>
class LastStriker : Component
{
    const float Growth = 1.4f;

    /// <summary>
    /// The same for him and his comrades before a giant in a high picture. The view has to stay so far away for the giant that they would be small.
    /// </summary>
    const float GrowthBeforeGiant = 1.65f, ComradesGrowth = 1.2f;

    /// <summary>
    /// The places round where the fallen has stood, the striker's first, from side to side and upwards in the picture. They are for a striker at the right,
    /// who throws him to the left. The others stand behind both, where they hide nobody.
    /// </summary>
    static readonly Vector2[] places = App.Television
        ? [new(1.35f, -.2f), new(3.15f, .45f), new(-2.6f, 2.15f), new(-.75f, 1.9f), new(4.4f, -.1f)]
        : [new(1.5f, -.7f), new(-1.3f, 2.4f), new(.05f, 2.5f), new(1.4f, 2.6f), new(-.6f, 3.75f)];

    /// <summary>
    /// The same for a giant. In a wide picture they are measured from his edge. He fills the breadth of a high one, where the striker stands beside his feet
    /// and the others stand before them.
    /// </summary>
    static readonly Vector2[] beforeGiant = App.Television
        ? [new(1.9f, .2f), new(-1.4f, -.2f), new(3.3f, .4f), new(-3, .4f), new(4.6f, -.1f)]
        : [new(1.75f, -.35f), new(-1.65f, -.9f), new(-.5f, -1.75f), new(.75f, -2.35f), new(2.05f, -2.2f)];

    /// <summary>How high the striker leaps at a giant, whom the blow lifts from the ground, and how far he leans back to strike upwards, in degrees.</summary>
    const float High = .35f, Back = 16;

    /// <summary>
    /// How much farther inside the court than its edges the fallen is seen, so that the others have room there: from side to side, in depth, and in depth for
    /// a giant, before whom they stand in a high picture.
    /// </summary>
    static readonly (float Beside, float Behind, float BehindGiant) inside = App.Television ? (1.2f, 2.2f, 2.2f) : (1.2f, 4.6f, .6f);

    CharacterRenderer body = null!;

    /// <summary>Where a winner is seen, and the way in which he looks. A skill that he has begun before may still carry or turn him.</summary>
    Vector3 place, way;
    bool leaps;

    /// <summary>Whether everybody has been given his place round the fallen.</summary>
    public static bool IsShown => !FightFraming.ShowsWinners && CharacterManager.Fighters.Any(static fighter => fighter.Object.Get<LastStriker>() is { Active: true });

    /// <returns>How the way from him to the fallen is turned in the picture, in degrees from upright, or nothing if nobody has struck.</returns>
    public static float? Show(CharacterRenderer fallen, CharacterCom? striker, IReadOnlyList<CharacterCom> winners, Camera camera)
    {
        const float end = .56f, ready = .1f, chest = .8f, beyond = .7f;
        if (winners.Count == 0 || winners.Count > places.Length || winners.Any(static winner => winner.characterRenderer.IsGiant))
            return null;
        var first = winners.MinBy(winner => striker && winner.c == striker!.c ? -1 : winner.characterRenderer.WayFrom(fallen).Length)!;
        var right = camera.Place.Right;
        var ahead = Vector3.Cross(right, Vector3.Up);
        if (Scenes.Find<Engine.Field>() is var land && land)
        {
            var room = new Vector2(-inside.Beside, fallen.IsGiant ? -inside.BehindGiant : winners.Count == 1 ? 0 : -inside.Behind);
            fallen.Aside += (land.ToCourt(fallen.Standing, fallen.Standing, room) - fallen.Standing) with { Y = 0 };
        }
        if (camera.Object.Get<Crowd>() is var crowd && crowd)
            crowd.KeepNewPlaces();
        var middle = fallen.transform.Position + fallen.Aside; // The blow has carried his body away from there, but he swings back.
        var side = Vector3.Dot(first.characterRenderer.WayFrom(fallen), right) < 0 ? -1 : 1;
        var edge = fallen.IsGiant && App.Television ? fallen.HalfWidth * fallen.Stature : 0;
        var next = 1;
        foreach (var winner in winners)
        {
            var (looks, isFirst) = (winner.characterRenderer, winner == first);
            var place = (fallen.IsGiant ? beforeGiant : places)[isFirst ? 0 : next++];
            var at = middle + right * (side * (place.X + MathF.CopySign(edge, place.X))) + ahead * (place.Y / -camera.Place.Forward.Y);
            // Their swings would turn the faces of those away who look straight at him. Those before him look up to him, and those behind him towards the viewer.
            var depth = isFirst ? fallen.IsGiant ? .15f : -.2f : -Math.Clamp(place.Y, -beyond, 1);
            var mark = winner.Object.Get<LastStriker>();
            if (!mark)
                mark = winner.Object.Add<LastStriker>();
            (mark.body, mark.place, mark.way) = (looks, at, right * MathF.CopySign(1, Vector3.Dot(middle - at, right)) + ahead * depth);
            mark.leaps = isFirst && fallen.IsGiant;
            mark.Active = true;
            mark.Hold();
            looks.Feel(isFirst ? "fierce" : "bright", GameManager.ins.rejoicingDelay);
            looks.HoldStrike(isFirst ? end : ready);
            looks.Growth = fallen.IsGiant && !App.Television ? isFirst ? GrowthBeforeGiant : ComradesGrowth : isFirst ? Growth : 1;
        }
        // He falls back from whom he faces. A giant still looks past him at the viewer, or he would be seen from the side.
        fallen.TurnTo(fallen.IsGiant ? right * side - ahead : first.characterRenderer.WayFrom(fallen));
        fallen.Turn = 0;
        var (from, to) = (Seen(first.characterRenderer), Seen(fallen));
        FightFraming.Cut();
        return MathF.Atan2(from.X - to.X, to.Y - from.Y) / Maths.ToRadians;

        Vector3 Seen(CharacterRenderer who) => camera.Place.DirectionToLocal(who.transform.Position + who.Aside + Vector3.Up * (chest * who.Stature) - camera.Place.Position);
    }

    void Hold()
    {
        body.Aside = (place - body.transform.Position) with { Y = 0 };
        body.TurnTo(way);
        body.Turn = 0;
        if (leaps && body.MainRenderer is Figure figure)
            (figure.Shift, figure.Lean) = (new(0, High, 0), new(-Back, 0, 0));
    }

    protected override void OnLateFrame()
    {
        const float seconds = .25f;
        if (!FightFraming.ShowsWinners && GameManager.ins.IsEnding)
        {
            Hold();
            return;
        }
        body.Growth = Maths.MoveTowards(body.Growth, 1, (Growth - 1) / seconds * Time.RealDelta);
        if (body.Growth == 1)
            Active = false;
    }
}
