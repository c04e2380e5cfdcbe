namespace Tz4;

/// <summary>Makes one copy of each template that lives to the end of the program, whichever scene asks for it first.</summary>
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
