namespace GameClient;

/// <summary>Shortcuts for setting single coordinates, scales and anchors.</summary>
public static class TransformExtensionMethods
{
    public static void SetPositionX(this Place transform, float x) => transform.Position = transform.Position with { X = x };
    public static void SetPositionY(this Place transform, float y) => transform.Position = transform.Position with { Y = y };
    public static void SetPositionZ(this Place transform, float z) => transform.Position = transform.Position with { Z = z };

    public static void SetLocalPositionX(this Place transform, float x) => transform.LocalPosition = transform.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Place transform, float y) => transform.LocalPosition = transform.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Place transform, float z) => transform.LocalPosition = transform.LocalPosition with { Z = z };

    public static void SetEulerAngleX(this Place transform, float x) => transform.Angles = transform.Angles with { X = x };
    public static void SetEulerAngleY(this Place transform, float y) => transform.Angles = transform.Angles with { Y = y };
    public static void SetEulerAngleZ(this Place transform, float z) => transform.Angles = transform.Angles with { Z = z };

    public static void SetLocalEulerAngleX(this Place transform, float x) => transform.LocalAngles = transform.LocalAngles with { X = x };
    public static void SetLocalEulerAngleY(this Place transform, float y) => transform.LocalAngles = transform.LocalAngles with { Y = y };
    public static void SetLocalEulerAngleZ(this Place transform, float z) => transform.LocalAngles = transform.LocalAngles with { Z = z };

    public static void SetUniformLocalScale(this Place transform, float uniformScale) => transform.LocalScale = Vector3.One * uniformScale;

    /// <summary>Sets the local scale that cancels the scales of all ancestors.</summary>
    public static Vector3 CounteractLocalScale(this Place transform)
    {
        var scale = Vector3.One;
        for (var above = transform.Parent; above; above = above.Parent)
            scale = new(scale.X / above.LocalScale.X, scale.Y / above.LocalScale.Y, scale.Z / above.LocalScale.Z);
        return transform.LocalScale = scale;
    }

    /// <summary>The place itself or the first active one below that has this name.</summary>
    public static Place? FindInAllChild(this Place transform, string name)
    {
        var found = transform.Object.Name == name ? transform.Object : transform.Object.Below(name);
        return found ? found.Place : null;
    }

    public static Vector3 HigherPosition(this Place transform, float h) => transform.Position + Vector3.Up * h;

    /// <summary>Where the main camera shows it, in pixels from the lower left.</summary>
    public static Vector2 ScreenPos(this Place transform) => Camera.Main!.WorldToScreen(transform.Position);

    /// <summary>Returns the screen position in fractions of the screen.</summary>
    public static Vector2 ScreenPosRate(this Place transform)
    {
        var point = transform.ScreenPos();
        return new(point.X / App.Width, point.Y / App.Height);
    }

    /// <summary>Returns where an area of this place lies in the space of another one.</summary>
    internal static Rect AreaIn(this Place place, Place other, Rect area)
    {
        Vector2 low = other.ToLocal(place.ToWorld(new(area.X, area.Y))), high = other.ToLocal(place.ToWorld(new(area.Right, area.Top)));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Sets both anchors to one point and keeps the pivot.</summary>
    public static void SetRectAnchors(this RectPlace rect, float x, float y) => rect.AnchorMin = rect.AnchorMax = new(x, y);

    /// <summary>Sets both anchors and the pivot to one point.</summary>
    public static void SetRectAnchors(this RectPlace rect, Vector2 anchor) => rect.SetRectAnchors(anchor, anchor, anchor);

    public static void SetRectAnchors(this RectPlace rect, Vector2 min, Vector2 max, Vector2 pivot) =>
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (min, max, pivot);
}
