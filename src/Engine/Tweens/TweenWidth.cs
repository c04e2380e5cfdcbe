/*
 * Animates the width of a widget's rectangle; the object's Place must be a RectPlace, or the cast
 * throws.
 */
namespace Engine;

public sealed class TweenWidth : Tween<float>
{
    public override float Current { get => ((RectPlace)Place).Width; set => ((RectPlace)Place).Width = value; }

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
