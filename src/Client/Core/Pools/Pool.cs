namespace QarnUtility;

/// <summary>Keeps copies of templates for reuse. Callers return them with <see cref="Despawn"/> and never destroy them.</summary>
public sealed class Pool : Component
{
    static readonly Dictionary<string, Pool> _allPool = [];

    public string _name = "";
    public bool _asParentWhenSpawn = true;
    public bool _asParentAfterDespawn = true;

    readonly Dictionary<SceneObject, PoolObjList> _prefabToList = [], _insToList = [];

    /// <exception cref="KeyNotFoundException">The scene has no such pool.</exception>
    public static Pool GetPool(string name) => _allPool[name];

    /// <summary>Whether the pool of this name exists and has handed this copy out.</summary>
    public static bool Holds(string name, SceneObject instance) => _allPool.TryGetValue(name, out var pool) && pool._insToList.ContainsKey(instance);

    protected override void OnCreated() => _allPool.Add(_name, this);

    protected override void OnDestroyed()
    {
        if (_allPool.GetValueOrDefault(_name) == this)
            _allPool.Remove(_name);
    }

    public SceneObject Spawn(SceneObject prefab) => Spawn(prefab, Vector3.Zero);
    public SceneObject Spawn(SceneObject prefab, Vector3 position) => Spawn(prefab, position, Quaternion.Identity);

    /// <summary>Returns an active copy: the one that has waited longest, or a new one.</summary>
    public SceneObject Spawn(SceneObject prefab, Vector3 position, Quaternion rotation)
    {
        if (!_prefabToList.TryGetValue(prefab, out var list))
            _prefabToList.Add(prefab, list = new());
        var instance = TakeWaiting(list, prefab);
        if (instance)
            (instance.Place.Position, instance.Place.Rotation) = (position, rotation);
        else
            instance = prefab.Clone(position, rotation);
        list._spawned.Add(instance);
        _insToList.Add(instance, list);
        if (_asParentWhenSpawn)
            instance.Place.Parent = Place;
        instance.Active = true;
        return instance;
    }

    static SceneObject? TakeWaiting(PoolObjList list, SceneObject prefab)
    {
        while (list._despawned.Count > 0)
        {
            var oldest = list._despawned[0];
            list._despawned.RemoveAt(0);
            if (oldest)
                return oldest;
            Log.Error($"生成物体:{prefab.Name}时出错，回收池中的一个实例为空，你是否手动的销毁了该物体");
        }
        return null;
    }

    /// <summary>Takes a copy back and hides it. One that is not in use here is destroyed.</summary>
    public void Despawn(SceneObject ins)
    {
        if (!ins)
            throw new ArgumentException("ins回收实例不能为空");
        if (!_insToList.Remove(ins, out var list))
        {
            Log.Error($"{ins.Name} : 没有找到回收实例对应的列表,将会直接销毁该物体", ins);
            ins.DestroyNow(); // The object may already be in the free list and must not be handed out again.
            return;
        }
        list._spawned.Remove(ins);
        list._despawned.Add(ins);
        ins.Active = false;
        if (_asParentAfterDespawn)
            ins.Place.Parent = Place;
    }

    /// <summary>Forgets all copies. Those in use stay in the scene unless they are destroyed, too.</summary>
    public void Clean(bool destroy)
    {
        foreach (var list in _prefabToList.Values)
        {
            if (destroy)
            {
                Destroy(list._spawned);
                Destroy(list._despawned);
            }
            list._spawned.Clear();
            list._despawned.Clear();
        }
        _prefabToList.Clear();
        _insToList.Clear();
    }

    static void Destroy(List<SceneObject> instances)
    {
        foreach (var instance in instances)
            if (instance)
                instance.Destroy();
    }

    /// <summary>Whether any copy of a template is in use and active.</summary>
    public bool ContainActiveIns(SceneObject prefab)
    {
        if (_prefabToList.TryGetValue(prefab, out var list))
            foreach (var instance in list._spawned)
                if (instance && instance.ActiveInTree)
                    return true;
        return false;
    }
}
