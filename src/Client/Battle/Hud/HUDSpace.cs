namespace Game;

/// <summary>Shares out the HUD layer among floating texts, so that they cover neither each other nor the fighters' faces.</summary>
static class HUDSpace
{
    const float Margin = 16;

    /// <summary>From the point over a fighter's head down to the chin, and across the face, in world units.</summary>
    const float FaceHeight = .75f, FaceWidth = .55f;

    /// <summary>The places that are tried, as offsets from the wanted one, the best first. A text beside its fighter seems another's.</summary>
    static readonly Vector2[] steps =
    [
        .. from column in Enumerable.Range(-2, 5)
           from row in Enumerable.Range(-5, 14)
           let step = new Vector2(column * 44, row * 30)
           orderby MathF.Abs(step.X) * 1.6f + MathF.Abs(step.Y) + (row < 0 ? 40 : 0)
           select step,
    ];

    static readonly List<(HUDText Text, Rect Room)> taken = [];
    static readonly List<Rect> faces = [];

    public static bool HasSkillName => taken.Exists(static text => text.Text.isSkillName);

    /// <summary>Returns the free room nearest to the wanted one. In a crowd the new text replaces those in its way, unless they keep their place.</summary>
    public static Rect Reserve(HUDText text, Rect wanted)
    {
        FindFaces();
        foreach (var step in steps)
        {
            var room = Inside(wanted with { X = wanted.X + step.X, Y = wanted.Y + step.Y });
            if (!IsFree(room))
                continue;
            taken.Add((text, room));
            return room;
        }

        wanted = Inside(wanted);
        foreach (var (other, room) in taken)
            if (other.keepsPlace && room.Overlaps(wanted))
                wanted = Inside(wanted with { X = wanted.Center.X < room.Center.X ? room.X - wanted.Width : room.X + room.Width });
        for (var i = taken.Count - 1; i >= 0; i--)
            if (!taken[i].Text.keepsPlace && taken[i].Room.Overlaps(wanted))
                Pool.ReleaseHUD(taken[i].Text.Object);
        taken.Add((text, wanted));
        return wanted;
    }

    public static void Release(HUDText text)
    {
        for (var i = taken.Count - 1; i >= 0; i--)
            if (ReferenceEquals(taken[i].Text, text))
                taken.RemoveAt(i);
    }

    static bool IsFree(Rect room)
    {
        foreach (var (_, other) in taken)
            if (other.Overlaps(room))
                return false;
        foreach (var face in faces)
            if (face.Overlaps(room))
                return false;
        return true;
    }

    /// <summary>The controls at the top of a battle screen begin at this share of its height.</summary>
    static float Ceiling => App.Television ? .74f : .7f;

    static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Margin - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Margin - room.Width)),
        Y = Math.Min(room.Y, App.Height * (Ceiling - .5f) - room.Height),
    };

    static void FindFaces()
    {
        faces.Clear();
        var camera = Camera.Main;
        if (!camera)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
            {
                if (!fighter || !fighter.Object.Active || !fighter.characterHealth.hud)
                    continue;
                var head = fighter.characterHealth.hud.target;
                var top = OnLayer(camera, head.Position);
                var height = top.Y - OnLayer(camera, head.Position - camera.Place.Up * FaceHeight * head.WorldScale.Y).Y;
                var width = height * FaceWidth / FaceHeight;
                faces.Add(new(top.X - width / 2, top.Y - height, width, height));
            }
    }

    static Vector2 OnLayer(Camera camera, Vector3 world)
    {
        var seen = camera.WorldToViewport(world);
        return new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height);
    }
}
