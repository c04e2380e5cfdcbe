namespace Tz4;

/// <summary>Creates one persistent copy of each template, however many scenes ask for it.</summary>
public sealed class LoadPrefabDontDestroyOnAwake : Component
{
    static readonly List<SceneObject> alreadyInstantiatePrefabList = [];

    public List<SceneObject> Prefabs = [];
    public bool _asParent;

    protected override void OnCreated()
    {
        foreach (var prefab in Prefabs)
        {
            if (alreadyInstantiatePrefabList.Contains(prefab))
                return; // The remaining templates were copied together with this one.
            var instance = prefab.Clone();
            instance.GetOrAdd<DontDestroyThis>();
            alreadyInstantiatePrefabList.Add(prefab);
            if (_asParent)
                instance.Place.Parent = Place;
        }
    }
}
