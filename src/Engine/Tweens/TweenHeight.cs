/*
 * Animates the height of a widget's rectangle; the object's Place must be a RectPlace, or the cast
 * throws.
 */
namespace Engine;

public sealed class TweenHeight : Tween<float>
{
    public override float Current { get => ((RectPlace)Place).Height; set => ((RectPlace)Place).Height = value; }

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
