namespace GameUI;

/// <summary>Marks its place with a spreading ring.</summary>
public sealed class HelpCircleShow : Component
{
    protected override void OnCreated()
    {
        var ring = UResources.Load<SceneObject>("effect/yuanquan_kuosan")!.Clone(Place);
        ring.Place.LocalPosition = Vector3.Zero;
        ring.Place.LocalScale = Vector3.One;
    }
}
