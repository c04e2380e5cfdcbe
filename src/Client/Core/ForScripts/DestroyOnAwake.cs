namespace QarnUtility;

/// <summary>Destroys its object at once; for objects that only designers need to see.</summary>
public sealed class DestroyOnAwake : Component
{
    protected override void OnCreated() => Object.DestroyNow();
}
