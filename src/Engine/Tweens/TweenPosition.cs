namespace Engine;

/// <summary>Local position, on widgets the anchored one.</summary>
public sealed class TweenPosition : Tween<Vector3>
{
    public bool World { get; set; }
    public override Vector3 Current { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
