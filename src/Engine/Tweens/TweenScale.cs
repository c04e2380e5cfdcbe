namespace Engine;

public sealed class TweenScale : Tween<Vector3>
{
    public override Vector3 Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
