using System.Runtime.InteropServices;

namespace Game;

/// <summary>
/// The fight's last blow: whoever has struck it stands before the fallen, on his own side, in the end of his stroke. All others watch from their places. As soon
/// as the fallen lies, one after the other rejoices, until the view turns to them. It stands beside the fallen.
/// </summary>
class LastBlow : Component
{
    /// <summary>How far the two are apart: from side to side and in depth, for fighters of size 1. Between two sides of a high picture, the striker comes from below.</summary>
    static Vector2 Apart => App.Television || GameModeGlory.Ins is { } ? new(1.5f, .1f) : new(.9f, 1.2f);

    /// <summary>By how many degrees they look past the viewer at most, and who strikes. From behind the others one would see nothing but hair.</summary>
    const float Past = 65, StrikingPast = 80;

    /// <summary>The real seconds from the blow until the first of them rejoices, and from one to the next. Who has struck is the last.</summary>
    const float UntilJoy = .8f, NextJoy = .11f;
    readonly double struckAt = Time.RealNow;

    /// <summary>All who watch, who strikes, and where both meet. A skill that they have begun before may still carry or turn them.</summary>
    readonly List<CharacterRenderer> winners = [];
    CharacterRenderer striker = null!;
    Vector3 place, middle;

    /// <summary>How many of them rejoice.</summary>
    int joyful;

    /// <returns>How the way from the striker to the fallen is turned in the picture, in degrees from upright.</returns>
    public static float Show(CharacterRenderer fallen, CharacterRenderer striker, IReadOnlyList<CharacterCom> winners, Camera camera)
    {
        var (right, ahead, side) = (camera.Place.Right, Vector3.Cross(camera.Place.Right, Vector3.Up), 0f);
        if (camera.Object.Get<Crowd>() is var crowd && crowd)
        {
            crowd!.ShowPlaces();
            foreach (var winner in winners)
                winner.characterRenderer.Aside += crowd!.WayToPlace(winner.characterRenderer); // On the way they may hide one another, and from now on all stand still.
        }
        var isDemon = winners.Count > 1 && fallen.Object.Get<BossGestures>();
        foreach (var winner in winners)
            if (!isDemon || winner.characterRenderer == striker)
                side += Vector3.Dot(winner.characterRenderer.WayFrom(fallen), right);
        var apart = Apart * ((striker.Stature + fallen.Stature * (fallen.IsGiant ? fallen.Breadth : 1)) / 2);
        var way = right * MathF.CopySign(apart.X, side) - ahead * apart.Y;
        fallen.StayWhereSeen();
        // Like all blows between two sides, it falls on the free ground in their middle.
        if (!fallen.IsGiant && camera.Object.Get<Formation>() is var sides && sides && sides!.Lane is { } lane)
            fallen.Aside += (lane - way / 2 - fallen.Standing) with { Y = 0 };
        var scene = fallen.Object.Add<LastBlow>();
        (scene.striker, scene.middle) = (striker, fallen.Standing);
        scene.place = striker.IsGiant ? Home(striker) : scene.middle + way;
        if (isDemon)
        {
            // Each has a place before him from which he is seen, so the striker changes his with whoever is nearest.
            var nearest = winners.MinBy(winner => (Home(winner.characterRenderer) - scene.place).Length)!.characterRenderer;
            (scene.place, var left) = (Home(nearest), Home(striker));
            nearest.Aside += left - Home(nearest);
        }
        foreach (var winner in winners)
        {
            winner.characterRenderer.StayWhereSeen();
            winner.characterRenderer.Growth = 1;
            scene.winners.Add(winner.characterRenderer);
        }
        scene.winners.Remove(striker);
        scene.winners.Add(striker);
        scene.Hold();
        foreach (var winner in scene.winners)
            winner.ShowLastBlow(fallen, strikes: winner == striker);
        fallen.TurnTo(striker.WayFrom(fallen));
        fallen.Turn = 0;
        striker.ShowLanding(fallen);
        var (from, to) = (Seen(striker), Seen(fallen));
        return MathF.Atan2(from.X - to.X, to.Y - from.Y) / Maths.ToRadians;

        static Vector3 Home(CharacterRenderer body) => body.transform.Position + body.Aside;

        Vector3 Seen(CharacterRenderer who) => camera.Place.DirectionToLocal(who.Standing + Vector3.Up * who.Stature - camera.Place.Position);
    }

    void Hold()
    {
        striker.Aside = (place - striker.transform.Position) with { Y = 0 };
        if (joyful < winners.Count && Time.RealNow - struckAt > UntilJoy + joyful * NextJoy)
            winners[joyful++].BeginJoy();
        foreach (var winner in CollectionsMarshal.AsSpan(winners)[joyful..])
        {
            winner.TurnTo(middle - winner.Standing);
            winner.Turn = winner.TurnToViewer(winner == striker ? StrikingPast : Past);
        }
    }

    protected override void OnLateFrame()
    {
        if (FightFraming.ShowsWinners || !GameManager.ins.IsEnding)
            Active = false;
        else
            Hold();
    }
}
