namespace Game;

/// <summary>
/// Shows who has struck a fight's last blow at the end of it: he and the fallen are large and close together, joined by the stroke of his weapon, and his
/// comrades cheer behind them. The flash of the blow hides how they get there.
/// </summary>
class LastStriker : Component
{
    const float Growth = 1.65f, GrowthOfFallen = 1.45f;

    /// <summary>
    /// The same for him and his comrades before a giant in a high picture. The view has to stay so far away for the giant that they would be small.
    /// </summary>
    const float GrowthBeforeGiant = 1.6f, ComradesGrowth = 1.1f;

    /// <summary>The most who have room round the fallen.</summary>
    const int Most = 5;

    /// <summary>
    /// Where the striker stands from the fallen, from side to side and upwards in the picture. It is for a striker at the right, who throws him to the left. In
    /// a high picture the fallen flies over the weapon. In a wide one the place beside a giant is measured from his edge.
    /// </summary>
    static readonly Vector2 beside = App.Television ? new(1.5f, -.25f) : new(1.75f, -1.8f), besideGiant = App.Television ? new(1.9f, .2f) : new(2.5f, -2);

    /// <summary>The lowest view by which places up a high picture are measured. In that of a duel the striker would stand right before the viewer.</summary>
    static readonly float flattest = App.Television ? 0 : .6f;

    /// <summary>How high the striker leaps at a giant, whom the blow lifts from the ground.</summary>
    const float High = .5f;

    /// <summary>The same for his comrades, who all strike at it with him.</summary>
    static readonly float[] highOfComrades = [.55f, .2f, .45f, .3f];

    /// <summary>How far he leans back to strike upwards, in degrees: at a giant, and at others, who fly higher in a high picture.</summary>
    static readonly (float Giant, float Others) back = App.Television ? (22, 8) : (30, 24);

    /// <summary>
    /// How much farther inside the court than its edges the fallen is seen, so that the others have room there: from side to side and in depth. They stand on
    /// both sides of a giant in a wide picture, and before him in a high one.
    /// </summary>
    static readonly Vector2 inside = App.Television ? new(1.2f, 2.2f) : new(1.2f, 4.6f), insideForGiant = App.Television ? new(2.8f, 2.2f) : new(1.2f, .6f);

    /// <summary>The same from side to side for the loser of a duel, and how far he begins on the striker's side. A wide picture shows him flying to the railing.</summary>
    static readonly float insideAlone = App.Television ? 3.2f : 1.2f, flightAlone = App.Television ? 1.6f : 0;

    /// <summary>How far outside the court the winners may stand, to each side and behind it.</summary>
    static readonly Vector2 beyondCourt = new(App.Television ? 4 : 2, .4f);

    CharacterRenderer body = null!, fallen = null!;

    /// <summary>Where a winner is seen, and the way in which he looks. A skill that he has begun before may still carry or turn him.</summary>
    Vector3 place, way;
    bool cheers;
    float leaps, leans;

    /// <summary>Whether everybody has been given his place round the fallen.</summary>
    public static bool IsShown => !FightFraming.ShowsWinners && CharacterManager.Fighters.Any(static fighter => fighter.Object.Get<LastStriker>() is { Active: true });

    /// <returns>How the way from him to the fallen is turned in the picture, in degrees from upright, or nothing if nobody has struck.</returns>
    public static float? Show(CharacterRenderer fallen, CharacterCom? striker, IReadOnlyList<CharacterCom> winners, Camera camera)
    {
        const float chest = .8f, beyond = .7f;
        if (winners.Count == 0 || winners.Count > Most || winners.Any(static winner => winner.characterRenderer.IsGiant))
            return null;
        var first = winners.MinBy(winner => striker && winner.c == striker!.c ? -1 : winner.characterRenderer.WayFrom(fallen).Length)!;
        var right = camera.Place.Right;
        var ahead = Vector3.Cross(right, Vector3.Up);
        var land = Scenes.Find<Engine.Field>();
        if (land)
        {
            var room = fallen.IsGiant ? -insideForGiant : winners.Count == 1 ? new(-insideAlone, 0) : -inside;
            fallen.Aside += (land!.ToCourt(fallen.Standing, fallen.Standing, room) - fallen.Standing) with { Y = 0 };
        }
        if (camera.Object.Get<Crowd>() is var crowd && crowd)
            crowd.KeepNewPlaces();
        var side = Vector3.Dot(first.characterRenderer.WayFrom(fallen), right) < 0 ? -1 : 1;
        if (winners.Count == 1 && !fallen.IsGiant)
            fallen.Aside += right * (side * flightAlone);
        var middle = fallen.transform.Position + fallen.Aside; // The blow has carried his body away from there, but he swings back.
        var edge = fallen.IsGiant && App.Television ? fallen.HalfWidth * fallen.Stature : 0;
        var next = 0;
        foreach (var winner in winners)
        {
            var (looks, isFirst) = (winner.characterRenderer, winner == first);
            var place = isFirst ? fallen.IsGiant ? besideGiant : beside : fallen.IsGiant ? BeforeGiant(next++) : Behind(next++);
            var at = middle + right * (side * (place.X + MathF.CopySign(edge, place.X))) + ahead * (place.Y / Math.Max(-camera.Place.Forward.Y, flattest));
            if (land && (App.Television || !fallen.IsGiant))
                at = land!.ToCourt(at, fallen.Standing, beyondCourt) with { Y = at.Y }; // Gates and walls stand behind the court.
            // Their swings would turn the faces of those away who look straight at him. Those before him look up to him, and those behind him towards the viewer.
            var depth = isFirst ? fallen.IsGiant ? .15f : App.Television ? -.2f : .3f : -Math.Clamp(place.Y, -beyond, 1);
            var mark = winner.Object.Get<LastStriker>();
            if (!mark)
                mark = winner.Object.Add<LastStriker>();
            (mark.body, mark.fallen, mark.place, mark.way) = (looks, fallen, at, right * MathF.CopySign(1, Vector3.Dot(middle - at, right)) + ahead * depth);
            mark.leaps = !fallen.IsGiant ? 0 : isFirst ? High : highOfComrades[next % highOfComrades.Length];
            mark.cheers = !isFirst && !fallen.IsGiant;
            mark.leans = fallen.IsGiant ? back.Giant : isFirst ? back.Others : 0;
            mark.Active = true;
            mark.Hold();
            looks.ShowLastBlow(!mark.cheers);
            // Who is large and broad anyway would cover the fallen.
            var largest = Growth / MathF.Sqrt(Math.Max(1, looks.Stature * looks.Breadth / CharacterRenderer.FightSize));
            looks.Growth = fallen.IsGiant && !App.Television ? isFirst ? GrowthBeforeGiant : ComradesGrowth : isFirst ? largest : 1;
        }
        // He falls back from whom he faces. A giant still looks past him at the viewer, or he would be seen from the side.
        fallen.TurnTo(fallen.IsGiant ? right * side - ahead : first.characterRenderer.WayFrom(fallen));
        fallen.Turn = 0;
        if (!fallen.IsGiant)
            fallen.Growth = GrowthOfFallen;
        first.characterRenderer.ShowLanding(fallen);
        var (from, to) = (Seen(first.characterRenderer), Seen(fallen));
        FightFraming.Cut();
        return MathF.Atan2(from.X - to.X, to.Y - from.Y) / Maths.ToRadians;

        Vector3 Seen(CharacterRenderer who) => camera.Place.DirectionToLocal(who.transform.Position + who.Aside + Vector3.Up * (chest * who.Stature) - camera.Place.Position);
    }

    /// <summary>Where comrades cheer, so that nobody falls on them: in a wide picture in pairs behind the striker, in a high one in a row behind both.</summary>
    static Vector2 Behind(int comrade) => App.Television
        ? new(3.2f + 1.2f * (comrade % 2) + .6f * (comrade / 2), .3f - .2f * (comrade % 2) + 1.45f * (comrade / 2))
        : new(2.4f - 1.3f * comrade, 3.2f + .4f * (comrade % 2));

    /// <summary>
    /// Where they strike at a giant with him, so that each is seen whole: in a wide picture from the other side. He fills the breadth of a high one, where they
    /// stand in an arc before his feet.
    /// </summary>
    static Vector2 BeforeGiant(int comrade) => beforeGiant[comrade % beforeGiant.Length];
    static readonly Vector2[] beforeGiant = App.Television
        ? [new(-3, -.5f), new(-4.2f, .3f), new(-5.2f, -.6f), new(-6.3f, .2f)]
        : [new(-2.7f, -3.3f), new(-.5f, -4.3f), new(1.8f, -4.9f), new(-2.7f, -5.9f)];

    void Hold()
    {
        const float untilNext = .5f;
        body.Aside = (place - body.transform.Position) with { Y = 0 };
        body.TurnTo(way);
        body.Turn = 0;
        body.Feel(cheers ? "joy" : "fierce", untilNext);
        if (body.MainRenderer is Figure figure)
            (figure.Shift, figure.Lean, figure.Watched, figure.Victim) = (new(0, leaps, 0), new(-leans, 0, 0), fallen.Face, cheers ? null : fallen.MainRenderer as Figure);
    }

    protected override void OnLateFrame()
    {
        if (FightFraming.ShowsWinners || !GameManager.ins.IsEnding)
        {
            (body.Growth, Active) = (1, false);
            body.Forget();
            return;
        }
        Hold();
        if (!cheers)
            return;
        var animator = body.characterState.animator;
        animator.Set("run", false);
        animator.Set("attack", false);
        if (animator.State != "triumph")
            animator.Play("triumph", RandomStream.Looks.Value);
        animator.Advance(Time.RealDelta); // Game time nearly stands still.
    }
}
