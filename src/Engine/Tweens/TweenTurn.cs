/*
 * Blends angles as a plain vector, just like positions, so 350 to 10 passes through 180 instead of
 * wrapping.
 */
namespace Engine;

/// <summary>Local angles in degrees.</summary>
public sealed class TweenTurn : Tween<Vector3>
{
    public override Vector3 Current { get => Place.LocalAngles; set => Place.LocalAngles = value; }

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
