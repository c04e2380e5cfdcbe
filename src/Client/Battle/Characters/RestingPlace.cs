namespace Game;

/// <summary>Finds open ground for the fallen on his own side, away from his foes, as the picture shows it.</summary>
static class RestingPlace
{
    /// <summary>The room that a fighter of normal size and breadth takes when he lies across the picture, and when he stands, with the ring round his feet.</summary>
    internal static readonly Vector2 Lying = new(1.9f, .8f);
    static readonly Vector2 standing = new(1, 1.6f);
    const float Ring = .2f;

    /// <summary>What counts against a place: a whole fighter or another body that is covered, a body beyond the picture or under controls, and each unit off the court or of the way.</summary>
    const float Living = 3, Fallen = 2, Unseen = 5, Beside = 3, OffCourt = .6f, Far = .06f;

    /// <summary>The ways that are tried for a fighter of size 1: how far he turns off from the straight one, in degrees, and how far he flies.</summary>
    static readonly (float Turn, float Length)[] ways =
        [.. from turn in (float[])[0, -30, 30, -60, 60, -85, 85, -110, 110, -Inwards, Inwards] from length in (float[])[.2f, .8f, 1.4f, 2, 2.6f, 3.2f] select (turn, length)];

    /// <summary>Who falls at the picture's edge may also fly past his foe, and what counts against that.</summary>
    const float Inwards = 140, Past = .75f;

    /// <summary>Returns the way on which he flies. His <see cref="DeathAnimation.Bed"/> is still where he would lie without it.</summary>
    public static Vector3 WayFrom(DeathAnimation fallen, Camera camera)
    {
        var (away, field) = (AwayFromFoes(fallen.Character!.characterRenderer), Scenes.Find<Field>());
        var (best, least) = (Vector3.Zero, float.PositiveInfinity);
        foreach (var (turn, length) in ways)
        {
            var way = Quaternion.FromAngles(0, turn, 0) * away * (length * fallen.Size);
            var cost = Cost(fallen.Bed + way, fallen.Room, camera) + length * Far + (MathF.Abs(turn) == Inwards ? Past : 0) + (field ? field!.FromCourt(fallen.Bed + way) * OffCourt : 0);
            if (cost < least)
                (best, least) = (way, cost);
        }
        return best;
    }

    static Vector3 AwayFromFoes(CharacterRenderer fallen)
    {
        var way = Vector3.Zero;
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer is var foe && foe.IsOurs != fallen.IsOurs)
                way += fallen.WayFrom(foe);
        return way == Vector3.Zero ? -fallen.transform.Forward : way.Normalized;
    }

    static float Cost(Vector3 bed, Vector2 room, Camera camera)
    {
        var body = Seen(bed, room, camera);
        var cost = (1 - Covered(body, new(0, 0, App.Width, App.Height))) * Unseen + (1 - Covered(body, FightFraming.FreePart)) * Beside;
        foreach (var fighter in CharacterManager.Fighters)
        {
            var looks = fighter.characterRenderer;
            cost += Covered(Seen(looks.Standing + new Vector3(0, (standing.Y / 2 - Ring) * looks.Size), standing * looks.Size, camera), body) * Living;
        }
        foreach (var other in DeathAnimation.All)
            if (!other.Character!.characterHealth.HasFaded)
                cost += Covered(Seen(other.Bed, other.Room, camera), body) * Fallen;
        return cost;
    }

    /// <summary>The share of one that lies under the other.</summary>
    static float Covered(Rect one, Rect other) => one.Common(other) / (one.Width * one.Height);

    static Rect Seen(Vector3 middle, Vector2 room, Camera camera)
    {
        var at = camera.WorldToViewport(middle);
        var seen = room * (App.Height / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * at.Z));
        return new(at.X * App.Width - seen.X / 2, at.Y * App.Height - seen.Y / 2, seen.X, seen.Y);
    }
}
