namespace Engine;

public sealed class TweenWidth : Tween<float>
{
    public override float Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
