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

    /// <summary>What the controls in the lower right corner cover, in pixels from the picture's lower left one.</summary>
    internal static Rect TakenCorner
    {
        get
        {
            const float name = .09f; // It stands over the buttons.
            return FightRoom.Shown is var room && room && room.Corner.X < 1
                ? new(room.Corner.X * App.Width, 0, (1 - room.Corner.X) * App.Width, (room.Corner.Y + name) * App.Height * (1 - ClearForEnding.Away)) : default;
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
        var (view, free) = (instance!.Place, instance.Free);
        var seen = view.DirectionToLocal(world - view.Position);
        var half = instance.HalfSlope * seen.Z;
        var slope = half * App.Width / App.Height;
        var (left, right) = ((2 * free.Left - 1) * slope + halfWidth, (2 * RightAt(.5f + seen.Y / (2 * half), free.Right) - 1) * slope - halfWidth);
        return left < right ? seen.X - Math.Clamp(seen.X, left, right) : 0;
    }

    /// <summary>The right edge of the free part for somebody whose feet are seen at this share of the picture's height.</summary>
    static float RightAt(float height, float right)
    {
        const float above = .04f;
        return FightRoom.Shown is var room && room && room.Corner.X < right
            ? Maths.Blend(right, room.Corner.X, Maths.Step(room.Corner.Y + above, room.Corner.Y, height) * (1 - ClearForEnding.Away)) : right;
    }

    /// <summary>
    /// How much narrower than others a giant finds the free part, as a share of the picture's width. His feet reach half down to the buttons in its lower right
    /// corner, and held away from them, he would stand among the heroes.
    /// </summary>
    static float BesideButtons => FightRoom.Shown is var room && room ? Math.Max(0, room.Right - room.Corner.X) / 2 : 0;
}
