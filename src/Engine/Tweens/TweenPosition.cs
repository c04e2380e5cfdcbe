/*
 * Animates an object's position in one of three spaces, chosen anew at each access to Current.
 */
namespace Engine;

/// <summary>Local position, on widgets the anchored one.</summary>
public sealed class TweenPosition : Tween<Vector3>
{
    public bool World { get; set; }

    public override Vector3 Current
    {
        get => World ? Place.Position : Place is RectPlace rect ? rect.AnchoredPosition : Place.LocalPosition;
        set
        {
            // World is tested first, so a widget with World set moves by Position and not by its
            // anchored position.
            if (World)
                Place.Position = value;
            else if (Place is RectPlace rect)
                rect.AnchoredPosition = value;
            else
                Place.LocalPosition = value;
        }
    }

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
