namespace Game;

/// <summary>
/// Rules know where fighters stand, but the viewer sees them elsewhere, so that nobody hides another. Whoever turns a place of one kind into the other asks here.
/// </summary>
static class SeenGround
{
    /// <summary>Where one sees what happens at a place.</summary>
    /// <param name="near">Whom it concerns, if anybody: it is seen as far from him as it is for the rules.</param>
    internal static Vector3 ToSeen(Vector3 place, CharacterCom? near) =>
        FightShow.instance is { } show ? show.Stage.ToMark(place) : near ? place + near.characterRenderer.Aside : place;

    /// <summary>Which place the player means who points at the ground.</summary>
    /// <param name="near">The fighter beside whom he points.</param>
    internal static Vector3 ToPlace(Vector3 seen, CharacterCom near) =>
        FightShow.instance is { } show ? show.Stage.ToSpot(seen) : seen - (near.characterRenderer.Standing - near.transform.Position) with { Y = 0 };
}
