namespace Engine;

/// <summary>The alpha of the widget, sprite or group on the object.</summary>
public sealed class TweenAlpha : Tween<float>
{
    public override float Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
