/*
 * Applies animated values to one object, measured against the position, rotation and scale
 * captured when the target is built. Moves, turns and scales combine the value with that captured
 * state, while colour and alpha take it as absolute. Each call blends from the object's current
 * value, so successive calls build on one another.
 */
namespace Engine;

/// <summary>An animated object and its initial state.</summary>
sealed class ClipTarget
{
    readonly Place place;
    readonly Widget? widget;
    readonly PotSprite? sprite;
    readonly Group? group;
    readonly Vector3 position, scale;
    readonly Quaternion rotation;

    /// <summary>
    /// The components are assigned first because Position reads place to choose between anchored
    /// and local coordinates.
    /// </summary>
    public ClipTarget(SceneObject o)
    {
        (place, widget, sprite, group) = (o.Place, o.Get<Widget>(), o.Get<PotSprite>(), o.Get<Group>());
        (position, rotation, scale) = (Position, place.LocalRotation, place.LocalScale);
    }

    Vector3 Position
    {
        get => place is RectPlace rect ? rect.AnchoredPosition : place.LocalPosition;
        set
        {
            if (place is RectPlace rect)
                rect.AnchoredPosition = value;
            else
                place.LocalPosition = value;
        }
    }

    Color Color
    {
        // A widget takes precedence over a sprite; with neither, reading gives white and writing
        // does nothing.
        get => widget?.Color ?? sprite?.Color ?? Color.White;
        set
        {
            if (widget is not null)
                widget.Color = value;
            else if (sprite is not null)
                sprite.Color = value;
        }
    }

    /// <summary>Blends the object towards a value by the given weight.</summary>
    public void Show(ObjectChange change, Vector3 value, float weight)
    {
        switch (change)
        {
            case ObjectChange.Move:
                // With a captured X of 10 and a value of 5, the goal stays 15 wherever the object
                // is now.
                Position = Maths.Blend(Position, position + value, weight);
                break;
            case ObjectChange.Turn:
                place.LocalRotation = Maths.Blend(place.LocalRotation, rotation * Quaternion.FromAngles(value), weight);
                break;
            case ObjectChange.Scale:
                place.LocalScale = Maths.Blend(place.LocalScale, Vector3.Scale(scale, value), weight);
                break;
            case ObjectChange.Color:
                // Passing the current alpha as the goal leaves transparency to the Alpha case.
                Color = Maths.Blend(Color, new(value.X, value.Y, value.Z, Color.A), weight);
                break;
            case ObjectChange.Alpha when group is not null:
                group.Alpha = Maths.Blend(group.Alpha, value.X, weight);
                break;
            case ObjectChange.Alpha:
                Color = Color.WithAlpha(Maths.Blend(Color.A, value.X, weight));
                break;
        }
    }
}
