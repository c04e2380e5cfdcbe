namespace Game;

/// <summary>The part of the picture that the controls leave free.</summary>
public partial class FightFraming
{
    /// <summary>That part in pixels from the picture's lower left corner.</summary>
    internal static Rect FreePart
    {
        get
        {
            if (!instance)
            {
                // Before the world boss, whose view frames nobody.
                var floor = FightRoom.Shown is var page && page ? page.Bottom : .25f;
                return new(.05f * App.Width, floor * App.Height, .9f * App.Width, (.75f - floor) * App.Height);
            }
            var (left, right, bottom, top) = instance.Free;
            return new(left * App.Width, bottom * App.Height, (right - left) * App.Width, (top - bottom) * App.Height);
        }
    }

    /// <summary>The share of the picture's height up to which a boss is seen.</summary>
    internal static float HornsCeiling => Math.Max(HUDSpace.Ceiling, instance ? instance.Horns : 0);

    (float Left, float Right, float Bottom, float Top) Free
    {
        get
        {
            const float side = .04f, floor = .12f, ceiling = .92f;
            var (left, right, bottom, top) = FightRoom.Shown is var room && room
                ? (room.Left, room.Right, room.Bottom > 0 ? room.Bottom : Bottom, room.Top > 0 ? room.Top : Top)
                : (Left, Right, Bottom, Top);
            var open = ClearForEnding.Away;
            return (Maths.Blend(left, side, open), Maths.Blend(right, 1 - side, open), Maths.Blend(bottom, floor, open), Maths.Blend(top, ceiling, open));
        }
    }

    /// <summary>How far something of this half width reaches behind the controls at the left (below 0) or at the right.</summary>
    internal static float Hidden(Vector3 world, float halfWidth)
    {
        var (left, right) = Beside(instance!.cam, world, halfWidth);
        return left + right > 0 ? Math.Min(left, 0) - Math.Min(right, 0) : 0;
    }

    /// <summary>How far something of this size may go to the left and to the right until a control or the picture's edge hides it. Below 0, one does.</summary>
    internal static (float Left, float Right) Beside(Camera camera, Vector3 world, float halfWidth, float tall = 0)
    {
        var (way, slope) = (world - camera.Place.Position, MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians));
        var (foot, half) = (camera.Place.DirectionToLocal(way), slope * App.Width / App.Height * Vector3.Dot(way + Vector3.Up * tall, camera.Place.Forward));
        var (left, right) = instance ? (Math.Max(instance.Free.Left, 0), Math.Min(instance.Free.Right, 1)) : (0, 1);
        return (foot.X - (2 * left - 1) * half - halfWidth, (2 * right - 1) * half - halfWidth - foot.X);
    }
}
