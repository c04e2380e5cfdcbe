namespace Game;

/// <summary>What room a fighter has for his blows and for those that throw him, as the viewer sees it.</summary>
public partial class CharacterRenderer
{
    /// <summary>The way on the ground from where another fighter is seen to where this one is.</summary>
    internal Vector3 WayFrom(CharacterRenderer other) => (transform.Position + Aside - other.transform.Position - other.Aside) with { Y = 0 };

    /// <summary>Whoever is so many times taller than another towers over him.</summary>
    internal const float Towering = 1.4f;

    /// <summary>How far his outline is from the middle of his body.</summary>
    internal float Flank => .3f * Stature * Breadth;

    /// <summary>
    /// The way from the middle of his body to his outline at the side from which another strikes him, as the viewer sees it. There a blow hides neither his
    /// body nor his face.
    /// </summary>
    internal Vector3 FlankTowards(CharacterRenderer striker)
    {
        var camera = Camera.Main;
        if (!MainRenderer || !camera)
            return Vector3.Zero;
        var right = camera.Place.Right;
        return right * (Flank * (Vector3.Dot(striker.WayFrom(this), right) < 0 ? -1 : 1));
    }

    /// <summary>How high something that he sends on its way has to rise so that a wide picture shows it over all comrades whom its straight way would cross.</summary>
    internal float RiseOverComrades(Vector3 from, Vector3 to)
    {
        const float nearest = .2f, air = .15f, highest = 1.4f;
        var camera = Camera.Main;
        if (!camera || !App.Television)
            return 0;
        var view = camera.Place;
        var (way, needed) = (Vector3.Dot(to - from, view.Right), 0f);
        foreach (var fighter in CharacterManager.Fighters)
        {
            var body = fighter.characterRenderer;
            var share = Vector3.Dot(body.Standing - from, view.Right) / way;
            if (body.IsOurs != IsOurs || !(share > nearest && share < 1 - nearest))
                continue;
            var crossed = Maths.Blend(from, to, share);
            if (Over(0) < 0 && Over(body.Crown * body.Stature + air) is > 0 and var missing)
                needed = Math.Max(needed, missing / (4 * share * (1 - share)));

            float Over(float height) => Vector3.Dot(body.Standing + new Vector3(0, height) - crossed, view.Up) / view.Up.Y;
        }
        return Math.Min(needed, highest);
    }
}
