namespace Engine;

/// <summary>Animates the preferred height of the object's <see cref="LayoutSize"/>.</summary>
public sealed class TweenLayoutHeight : Tween<float>
{
    LayoutSize? size;

    public override float Current { get => Size.PreferredHeight; set => Size.PreferredHeight = value; }

    LayoutSize Size => size ? size : size = Object.GetOrAdd<LayoutSize>();

    protected override void Show(float eased, bool finished) => Current = Maths.BlendFree(From, To, eased);
}
