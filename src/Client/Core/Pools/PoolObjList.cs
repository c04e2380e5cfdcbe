namespace QarnUtility;

/// <summary>The copies of one template.</summary>
public sealed class PoolObjList
{
    /// <summary>In use, in the order in which they were handed out.</summary>
    public readonly List<SceneObject> _spawned = [];

    /// <summary>The free copies, oldest first.</summary>
    public readonly List<SceneObject> _despawned = [];
}
