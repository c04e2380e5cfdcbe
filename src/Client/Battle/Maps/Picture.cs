namespace Game;

/// <summary>Finds from where a turned camera sees all that it has to show, as large as the free part of its picture has room.</summary>
/// <param name="ground">Somewhere near them, from where distances count.</param>
/// <param name="free">The edges of the free part, in shares of the picture from its left and its lower edge.</param>
sealed class Picture(Camera camera, Vector3 ground, Vector2 free, Vector2 freeUpright)
{
    readonly Place view = camera.Place;
    readonly float half = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians);

    public Axis Across = new(free.X, free.Y, MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height);
    public Axis Upright = new(freeUpright.X, freeUpright.Y, MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians));

    public bool IsEmpty => Across.IsEmpty;

    /// <summary>How far it has to go back from the ground until all fit.</summary>
    public float Retreat => Math.Max(Across.Retreat, Upright.Retreat);

    /// <summary>A place as the camera sees it from the ground.</summary>
    public Vector3 See(Vector3 place) => view.DirectionToLocal(place - ground);

    public void Include(Vector3 place, float halfWidth = 0)
    {
        var seen = See(place);
        Across.Include(seen.X - halfWidth, seen.X + halfWidth, seen.Z);
        Upright.Include(seen.Y, seen.Y, seen.Z);
    }

    /// <summary>Shows somebody from the ring round his feet to the top of his head.</summary>
    public void Include(Vector3 place, float halfWidth, float tall, float ring)
    {
        var (foot, top) = (See(place), See(place + new Vector3(0, tall)));
        Across.Include(foot.X - halfWidth, foot.X + halfWidth, top.Z);
        Upright.Include(foot.Y - ring, foot.Y, foot.Z);
        Upright.Include(top.Y, top.Y, top.Z);
    }

    /// <summary>Shows what may reach over the free part, up to a share of the picture's height.</summary>
    public void IncludeTip(Vector3 place, float ceiling)
    {
        var seen = See(place);
        var height = seen.Y - Math.Max(0, ceiling - freeUpright.Y) * 2 * half * seen.Z;
        Upright.Include(height, height, seen.Z);
    }

    /// <summary>How far those who stand farthest out are beyond its free part, seen from a place.</summary>
    public float Missing(Vector3 position)
    {
        var at = See(position);
        return Math.Max(Across.Missing(at.X, -at.Z), Upright.Missing(at.Y, -at.Z));
    }

    /// <summary>From where all are seen.</summary>
    /// <param name="lowered">Where those who don't fill the height stand, from the upper edge (0) to the lower one (1).</param>
    public Vector3 Fit(float back, float lowered) => From(Across.Shift(back, .5f), Upright.Shift(back, lowered), back);

    public Vector3 From(float right, float up, float back) => ground + view.Rotation * new Vector3(right, up, -back);
}
