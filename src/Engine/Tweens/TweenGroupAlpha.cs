namespace Engine;

/// <summary>The alpha of the object's <see cref="Engine.Group"/>.</summary>
public sealed class TweenGroupAlpha : Tween<float>
{
    public override float Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
