namespace Game;

/// <summary>
/// Rules know where fighters stand, but the viewer sees them elsewhere, so that nobody hides another. Whoever turns a place of one kind into the other asks here.
/// </summary>
static class SeenGround
{
    /// <summary>Where one sees what happens at a place.</summary>
    /// <param name="near">Whom it concerns, if anybody: it is seen as far from him as it is for the rules.</param>
    internal static Vector3 ToSeen(Vector3 place, CharacterCom? near) =>
        FightShow.instance is { } show ? show.Present.ToMark(place) : near ? place + near.characterRenderer.Aside : place;

    /// <summary>Which way one sees a skill strike that goes ahead from a place.</summary>
    internal static Vector3 ToSeen(Vector3 place, Vector3 ahead) => FightShow.instance is { } show ? show.Present.ToMark(place, ahead) : ahead;

    /// <summary>Which place the player means who points at the ground.</summary>
    /// <param name="near">The fighter beside whom he points. Whoever points right at him means him, wherever a blow carries him.</param>
    internal static Vector3 ToPlace(Vector3 seen, CharacterCom near)
    {
        const float beside = 1.5f;
        var body = near.characterRenderer.Standing;
        return FightShow.instance is { } show && Vector3.Distance(body, seen) > beside ? show.Present.ToSpot(seen) : seen - (body - near.transform.Position) with { Y = 0 };
    }
}
