namespace Tz4;

/// <summary>Names scenery that never moves. Drawing needs no such hint.</summary>
public sealed class StaticBatchByStep : Component
{
    public List<SceneObject> ToBatchs = [];
}
