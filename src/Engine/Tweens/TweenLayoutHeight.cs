namespace Engine;

/// <summary>The preferred height that the object's <see cref="LayoutSize"/> tells.</summary>
public sealed class TweenLayoutHeight : Tween<float>
{
    public override float Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
