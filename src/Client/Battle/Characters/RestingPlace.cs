namespace Game;

/// <summary>Finds where the fallen lie in nobody's way, as the picture shows it.</summary>
static class RestingPlace
{
    /// <summary>The room that a fighter of normal size and breadth takes when he lies across the picture.</summary>
    internal static readonly Vector2 Lying = new(1.9f, .8f);

    /// <summary>The same for one who stands, with his skirt and the ring round his feet, and how far it reaches below them.</summary>
    static readonly Vector2 standing = new(1, 1.6f);
    const float Ring = .2f;

    /// <summary>The share of a fighter that a body may cover.</summary>
    const float MostCovered = .1f;

    /// <summary>
    /// What a whole fighter who is covered, or a body beyond the picture's edge, counts against one that lies out of the free part.
    /// </summary>
    const float Living = 3;

    /// <summary>The same for a fighter who stands before him, and stays whole.</summary>
    const float Behind = 1;

    /// <summary>The same for another body that is covered. Who fall together can only be told apart side by side.</summary>
    const float Fallen = 2;

    /// <summary>The same for a fighter whom a giant covers with whom the fight ends.</summary>
    const float BelowGiant = 9;

    /// <summary>The same for a unit of the way.</summary>
    const float Detour = .06f;

    /// <summary>
    /// The same for a unit by which his head or his feet lie off the court, where scenery stands. Such a giant would lie in a gate or a tree.
    /// </summary>
    const float OffCourt = .6f, GiantOffCourt = 2.5f;

    /// <summary>
    /// How far off it a giant lies before each further unit counts little. Whoever has fought beside the court would else fly out of the picture to
    /// reach its rim.
    /// </summary>
    const float FarOff = 3, Farther = .15f;

    /// <summary>The same for one who is seen as far from the picture's middle as it is wide.</summary>
    const float OffCentre = 2;

    /// <summary>
    /// How far behind the middle of the heroes the last giant comes to lie at least, for a size of 1, and what a unit less counts. They stand before
    /// him when they have won.
    /// </summary>
    const float BehindHeroes = 2, TooNear = .5f;

    /// <summary>How far on his own side of the middle somebody falls between two teams, and what a unit less counts.</summary>
    const float OnOwnSide = 2.2f, AmongFoes = .5f;

    /// <summary>The ways that are tried for a fighter of size 1, from side to side and in depth.</summary>
    static readonly Vector2[] ways =
        [.. from column in Enumerable.Range(-7, 15) from row in Enumerable.Range(-5, 11) select new Vector2(column, row) * .6f];

    const float LargestStep = 1.3f;

    /// <summary>Returns the way from where a body would come to lie to the next free ground.</summary>
    /// <param name="stood">Where the fallen has stood. Somebody else will soon be there, unless his whole team has fallen.</param>
    /// <param name="depth">How much ground he takes away from the viewer.</param>
    /// <param name="isLast">Whether all look at him because the fight ends with his fall.</param>
    public static Vector3 WayFrom(Vector3 middle, Vector3 stood, float size, Vector2 room, float depth, Camera camera, Color? team, bool isLast)
    {
        var (left, isLost) = (Seen(stood, size, camera), HasFallen(team));
        var (right, ahead) = (camera.Place.Right, Vector3.Cross(camera.Place.Right, Vector3.Up));
        var picture = new Rect(0, 0, App.Width, App.Height);
        var (half, far, field) = (right * (room.X / 2), ahead * (depth / 2), Scenes.Find<Field>());
        var whole = new Vector2(Math.Max(standing.X * size, room.Y), standing.Y * size);
        var isGiant = size > LargestStep;
        var rear = isGiant && isLast ? MiddleOfLiving(ahead) + BehindHeroes * size : null;
        var lane = camera.Object.Get<Crowd>() is var crowd && crowd && !isLast ? crowd!.Lane : null;
        var home = App.Television ? right : ahead;
        if (lane is { } between && Vector3.Dot(stood - between, home) < 0)
            home = -home;
        var (best, least) = (Vector3.Zero, float.PositiveInfinity);
        foreach (var step in ways)
        {
            // A giant would fly so far that the view had to follow him to the horizon.
            var way = (right * step.X + ahead * step.Y) * Math.Min(size, LargestStep);
            var body = Seen(middle + way, room, camera);
            var cost = way.Length * Detour + 1 - Covered(body, FightFraming.FreePart) + (1 - Covered(body, picture) + Covered(body, FightFraming.TakenCorner)) * Living;
            if (!isLost)
                cost += Covered(left, body) * Living;
            if (lane is { } ground)
                cost += Math.Max(0, OnOwnSide - Vector3.Dot(middle + way - ground, home)) * AmongFoes;
            if (field)
            {
                var off = field.FromCourt(middle + way + far - half) + field.FromCourt(middle + way + far + half);
                cost += isLast ? Math.Min(off, FarOff) * GiantOffCourt + Math.Max(off - FarOff, 0) * Farther : off * OffCourt;
            }
            // A giant gets there upright and falls slowly, and would hide heroes meanwhile over whom he doesn't come to lie.
            var upright = isGiant || isLast ? Seen(Above(isLast ? (middle + way) with { Y = stood.Y } : stood + way, size), whole, camera) : body;
            if (rear is { } back)
                cost += Math.Max(back - Vector3.Dot(middle + way, ahead), 0) * TooNear;
            if (isLast)
                cost += (1 - Covered(upright, picture)) * Living + (OffMiddle(body) + OffMiddle(upright)) * OffCentre;
            if (cost > least)
                continue;
            foreach (var side in CharacterManager.allCharacters.Values)
                foreach (var fighter in side)
                    if (Stands(fighter) && Seen(fighter, camera) is var seen)
                        cost += Math.Max(Covered(seen, body), Covered(seen, upright)) * (isLast ? BelowGiant : GameModeGlory.Ins is null && Vector3.Dot(fighter.characterRenderer.Standing - middle - way, ahead) < 0 ? Behind : Living);
            foreach (var other in DeathAnimation.All)
                if (!other.Character!.characterHealth.HasFaded)
                    cost += Covered(Seen(other.Bed, other.Room, camera), body) * Fallen;
            if (cost < least)
                (best, least) = (way, cost);
        }
        return best;

        float OffMiddle(Rect seen) => MathF.Abs(seen.Center.X / picture.Width - .5f);
    }

    /// <summary>How far in a direction the middle of a team is; null for a single fighter.</summary>
    static float? MiddleOfLiving(Vector3 direction)
    {
        var (sum, count) = (0f, 0);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (Stands(fighter))
                    (sum, count) = (sum + Vector3.Dot(fighter.characterRenderer.Standing, direction), count + 1);
        return count > 1 ? sum / count : null;
    }

    /// <param name="team">The colour of its side.</param>
    static bool HasFallen(Color? team)
    {
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (Stands(fighter) && fighter.characterRenderer.Side == team)
                    return false;
        return true;
    }

    /// <summary>Whether a body lies before, behind or below somebody who lives, so that the two can't be told apart.</summary>
    public static bool IsTaken(Vector3 middle, Vector2 room, Camera camera)
    {
        var body = Seen(middle, room, camera);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (Stands(fighter) && Covered(Seen(fighter, camera), body) > MostCovered)
                    return true;
        return false;
    }

    /// <summary>Whether somebody stands on the ground that a body takes.</summary>
    public static bool IsEntered(Vector3 middle, Vector2 room)
    {
        const float foot = .35f;
        var camera = Camera.Main;
        if (!camera)
            return false;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (Stands(fighter) && fighter.characterRenderer.Standing - middle is var way && MathF.Abs(Vector3.Dot(way, camera.Place.Right)) < room.X / 2 + foot
                    && MathF.Abs(Vector3.Dot(way, Vector3.Cross(camera.Place.Right, Vector3.Up))) < room.Y / 2 + foot)
                    return true;
        return false;
    }

    /// <summary>The share of one that lies under the other.</summary>
    static float Covered(Rect one, Rect other) => one.Common(other) / (one.Width * one.Height);

    /// <summary>Whether somebody is seen standing there. The next duellist only comes when the one before has faded.</summary>
    static bool Stands(CharacterCom fighter) =>
        fighter && fighter.Object.Active && fighter.characterHealth.isAlive && fighter.characterRenderer.MainRenderer && !fighter.characterRenderer.IsUnseen;

    static Rect Seen(CharacterCom fighter, Camera camera) =>
        Seen(fighter.characterRenderer.Standing, fighter.characterRenderer.Size, camera);

    static Rect Seen(Vector3 ground, float size, Camera camera) => Seen(Above(ground, size), standing * size, camera);

    /// <summary>The middle of one who stands there.</summary>
    static Vector3 Above(Vector3 ground, float size) => ground + new Vector3(0, (standing.Y / 2 - Ring) * size);

    static Rect Seen(Vector3 middle, Vector2 room, Camera camera)
    {
        var at = camera.WorldToViewport(middle);
        var seen = room * (App.Height / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * at.Z));
        return new(at.X * App.Width - seen.X / 2, at.Y * App.Height - seen.Y / 2, seen.X, seen.Y);
    }
}
