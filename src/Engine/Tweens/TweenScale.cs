/*
 * Animates the object's local scale, with each step written through Current as a blend of both
 * ends.
 */
namespace Engine;

public sealed class TweenScale : Tween<Vector3>
{
    public override Vector3 Current { get => Place.LocalScale; set => Place.LocalScale = value; }

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
