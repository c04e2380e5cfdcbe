namespace QarnUtility;

/// <summary>For what only designers need to see.</summary>
public sealed class DestroyOnAwake : Component
{
    protected override void OnCreated() => Object.DestroyNow();
}
