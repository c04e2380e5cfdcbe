namespace Game;

/// <summary>
/// Shares out the HUD layer among floating texts, so that they cover neither each other nor the fighters' faces and names, and do not lie
/// under controls.
/// </summary>
static class HUDSpace
{
    /// <summary>Upright, controls stand along both edges.</summary>
    static float Margin => App.Television ? 16 : 100;

    /// <summary>Where a player's name stands over the head of his hero, in pixels.</summary>
    const float NameFrom = 20, NameHeight = 34;

    /// <summary>The detour that a text makes rather than hide a whole face.</summary>
    const float FaceWorth = 1000;

    /// <summary>The name of a great skill is large and stays long. It makes a farther detour, and keeps away from faces, which move meanwhile.</summary>
    const float FaceWorthToGreat = 3000, Clearance = 24;

    /// <summary>The gap between a text and its fighter's face. Farther off it would seem another's; only the name of a great skill does not.</summary>
    const float WidestGap = 12;

    /// <summary>The usual height of a face, in pixels. Around a larger one, the places that are tried lie farther apart.</summary>
    const float UsualFace = 130;

    /// <summary>The places that are tried, as offsets from the wanted one, the best first.</summary>
    static readonly (Vector2 Step, float Detour)[] steps =
    [
        .. from column in Enumerable.Range(-9, 19)
           from row in Enumerable.Range(-7, 16)
           let step = new Vector2(column * 44, row * 30)
           let detour = MathF.Abs(step.X) * 1.6f + MathF.Abs(step.Y) + (row < 0 ? 40 : 0)
           orderby detour
           select (step, detour),
    ];

    static readonly List<(HUDText Text, Rect Room)> taken = [];
    static readonly List<Rect> faces = [];

    /// <summary>The face over which the new text floats.</summary>
    static Rect own;

    /// <summary>How large a text may be beside the others. Whatever strikes a whole team writes as many numbers as there are fighters.</summary>
    public static float Size => 1 - .08f * Math.Clamp(taken.Count - 2, 0, 4);

    public static bool HasSkillName => taken.Exists(static text => text.Text.isSkillName);

    public static bool Says(string words) => taken.Exists(text => text.Text.txtHUD.Value == words);

    /// <summary>
    /// Returns the room that is near the wanted one and hides little of the faces. If other texts leave none, the new text replaces those in
    /// its way, unless they keep their place. Null for a text that gives way to what is there.
    /// </summary>
    /// <param name="head">The point over the fighter's head, from which the text rises.</param>
    /// <param name="controls">They would hide the text.</param>
    public static Rect? Reserve(HUDText text, Place head, Rect wanted, List<Rect> controls)
    {
        FindFaces(head);
        var worth = text.keepsPlace ? FaceWorthToGreat : FaceWorth;
        var stride = Math.Max(1, own.Height / UsualFace);
        var farthest = text.keepsPlace ? float.PositiveInfinity : (own.Width + wanted.Width) / 2 + WidestGap;
        Rect? best = null;
        var least = float.PositiveInfinity;
        foreach (var (step, detour) in steps)
        {
            if (detour >= least)
                break;
            var room = Inside(wanted with { X = wanted.X + Math.Clamp(step.X * stride, -farthest, farthest), Y = wanted.Y + step.Y * stride });
            var hidden = HiddenFaces(text.keepsPlace ? Around(room) : room);
            if (detour + hidden * worth >= least || hidden > 0 && text.givesWay || IsTaken(room, controls))
                continue;
            best = room;
            least = detour + hidden * worth;
        }
        if (best is null && !text.givesWay)
            best = MakeRoom(wanted);
        if (best is { } found)
            taken.Add((text, found));
        return best;
    }

    /// <summary>Returns the room near the wanted one that hides least of the faces and lies under no control, whatever texts are there.</summary>
    public static Rect ClearOfFaces(Rect wanted, List<Rect> controls)
    {
        FindFaces();
        var (best, least) = (wanted, float.PositiveInfinity);
        foreach (var (step, detour) in steps)
        {
            var room = Inside(wanted with { X = wanted.X + step.X, Y = wanted.Y + step.Y });
            var cost = detour + HiddenFaces(room) * FaceWorth;
            if (cost < least && !IsUnder(controls, room))
                (best, least) = (room, cost);
        }
        return best;
    }

    static Rect MakeRoom(Rect wanted)
    {
        wanted = Inside(wanted);
        foreach (var (other, reserved) in taken)
            if (other.keepsPlace && Now(other, reserved) is var room && room.Overlaps(wanted))
                wanted = Inside(wanted with { X = wanted.Center.X < room.Center.X ? room.X - wanted.Width : room.X + room.Width });
        for (var i = taken.Count - 1; i >= 0; i--)
            if (!taken[i].Text.keepsPlace && Now(taken[i].Text, taken[i].Room).Overlaps(wanted))
                Pool.ReleaseHUD(taken[i].Text.Object);
        return wanted;
    }

    /// <summary>Where a text's room is now that the text has gone along with its fighter.</summary>
    static Rect Now(HUDText text, Rect room) => room with { X = room.X + text.Drift.X, Y = room.Y + text.Drift.Y };

    /// <summary>Whether a text that goes along with its fighter so far stays clear of the others.</summary>
    public static bool CanDrift(HUDText text, Vector2 drift)
    {
        var room = default(Rect);
        foreach (var (one, reserved) in taken)
            if (ReferenceEquals(one, text))
                room = reserved with { X = reserved.X + drift.X, Y = reserved.Y + drift.Y };
        foreach (var (one, reserved) in taken)
            if (!ReferenceEquals(one, text) && Now(one, reserved).Overlaps(room))
                return false;
        return true;
    }

    public static void Release(HUDText text)
    {
        for (var i = taken.Count - 1; i >= 0; i--)
            if (ReferenceEquals(taken[i].Text, text))
                taken.RemoveAt(i);
    }

    static bool IsTaken(Rect room, List<Rect> controls)
    {
        foreach (var (text, other) in taken)
            if (Now(text, other).Overlaps(room))
                return true;
        return IsUnder(controls, room);
    }

    static bool IsUnder(List<Rect> controls, Rect room)
    {
        foreach (var control in controls)
            if (control.Overlaps(room))
                return true;
        return false;
    }

    static Rect Around(Rect room) => new(room.X - Clearance, room.Y - Clearance, room.Width + 2 * Clearance, room.Height + 2 * Clearance);

    /// <summary>
    /// How much the room covers of all faces, in whole faces or names. A small text in the midst of a giant's face counts as a whole one: it
    /// lies on the eyes.
    /// </summary>
    static float HiddenFaces(Rect room)
    {
        var hidden = 0f;
        foreach (var face in faces)
            hidden += face.Common(room) / Math.Min(face.Width * face.Height, room.Width * room.Height);
        return hidden;
    }

    static float Ceiling => FightRoom.Shown is var room && room ? room.Ceiling : FightRoom.UsualCeiling;

    static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Margin - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Margin - room.Width)),
        Y = Math.Min(room.Y, App.Height * (Ceiling - .5f) - room.Height),
    };

    static void FindFaces(Place? head = null)
    {
        faces.Clear();
        own = default;
        var camera = Camera.Main;
        if (!camera)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
            {
                if (!fighter || !fighter.Object.Active || !fighter.characterHealth.hud)
                    continue;
                var seen = fighter.characterHealth.hud.FaceIn(camera);
                if (seen.Height <= 0)
                    continue; // He is behind the camera.
                var face = new Rect((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height, seen.Width * App.Width, seen.Height * App.Height);
                faces.Add(face);
                if (ReferenceEquals(fighter.characterHealth.hud.target, head))
                    own = face;
                // Among darkened fighters, the one who has the stage must be seen: his face counts more, also where a leap takes it.
                if (HighLightCamera.Shows(fighter))
                    faces.AddRange([face, face, face with { Y = face.Top }]);
                if (fighter.characterHealth.hud.NickName is var name && name)
                    faces.Add(new(face.Center.X - name.PreferredWidth / 2, face.Top + NameFrom, name.PreferredWidth, NameHeight));
            }
    }
}
