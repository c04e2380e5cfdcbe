namespace GameClient;

/// <summary>Makes a copy of each template some game seconds after its start.</summary>
public sealed class LoadPrefabDelay : Component
{
    public float time;
    public List<SceneObject> Prefabs = [];

    protected override void OnStarted() => CallLater(Load, time);

    void Load()
    {
        foreach (var prefab in Prefabs)
            prefab.Clone();
    }
}
