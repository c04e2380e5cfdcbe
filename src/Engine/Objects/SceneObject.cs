namespace Engine;

/// <summary>A node of the scene: a name, a place in the tree, a switch, and the components that make it something.</summary>
public sealed class SceneObject : EngineObject
{
    /// <summary>Below a rectangle the new object gets a rectangle too.</summary>
    public SceneObject(string name = "", Place? parent = null) => throw new NotImplementedException();

    /// <summary>A new object that has a rectangle (<see cref="RectPlace"/>), as widgets need it.</summary>
    public static SceneObject NewRect(string name = "", Place? parent = null) => throw new NotImplementedException();

    public string Name { get; set; }

    /// <summary>A whole number that no other object of this run has.</summary>
    public int Id { get; }

    /// <summary>The object's own switch.</summary>
    public bool Active { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Switched on, as are all objects above it.</summary>
    public bool ActiveInTree => throw new NotImplementedException();

    /// <summary>0 to 31, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Lives on, with all below it, when another scene is loaded.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>A loaded template: never awake, only read and cloned.</summary>
    public bool IsTemplate { get; internal set; }

    public Place Place { get; }

    /// <summary>The place as a rectangle; none for objects of the 3D world.</summary>
    public RectPlace? Rect => Place as RectPlace;

    public IReadOnlyList<Component> Components => throw new NotImplementedException();

    /// <summary>Created and enabled calls run inside, when the object is active.</summary>
    public T Add<T>() where T : Component => (T)Add(typeof(T));
    public Component Add(Type type) => throw new NotImplementedException();

    /// <summary>The first component of this type, subclass or interface on this object.</summary>
    public T? Get<T>() where T : class => throw new NotImplementedException();
    public object? Get(Type type) => throw new NotImplementedException();
    public List<T> GetAll<T>() where T : class => throw new NotImplementedException();
    public T GetOrAdd<T>() where T : Component => Get<T>() is { } found ? found : Add<T>();

    /// <summary>On this object or its nearest ancestor.</summary>
    public T? GetAbove<T>(bool hidden = false) where T : class => throw new NotImplementedException();
    public object? GetAbove(Type type, bool hidden = false) => throw new NotImplementedException();

    /// <summary>The first on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool hidden = false) where T : class => throw new NotImplementedException();
    public object? GetBelow(Type type, bool hidden = false) => throw new NotImplementedException();

    /// <summary>All on this object and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool hidden = false) where T : class => throw new NotImplementedException();
    public void GetAllBelow<T>(List<T> into, bool hidden = false) where T : class => throw new NotImplementedException();
    public List<object> GetAllBelow(Type type, bool hidden = false) => throw new NotImplementedException();

    /// <summary>Finds an object below by its path, "BK/Name"; hidden ones too.</summary>
    public SceneObject? Child(string path) => throw new NotImplementedException();

    /// <summary>The first active object of this name anywhere below.</summary>
    public SceneObject? Below(string name) => throw new NotImplementedException();

    /// <summary>A deep copy under a parent, local values kept; it wakes when it is in its place.</summary>
    public SceneObject Clone(Place? parent = null) => throw new NotImplementedException();

    /// <summary>A deep copy in the world; it wakes before it gets any parent.</summary>
    public SceneObject Clone(Vector3 position, Quaternion rotation) => throw new NotImplementedException();

    /// <summary>Goes at the end of the frame, or after some game seconds.</summary>
    public void Destroy(float after = 0) => throw new NotImplementedException();
    public void DestroyNow() => throw new NotImplementedException();
    public void DestroyChildren() => throw new NotImplementedException();

    /// <summary>Takes one component off; it goes at the end of the frame.</summary>
    public void Remove(Component component, bool now = false) => throw new NotImplementedException();

    /// <summary>Calls the method of this name on every component that has one.</summary>
    public void Send(string method, object? argument = null) => throw new NotImplementedException();

    public void SetLayerBelow(int layer) => throw new NotImplementedException();
    public void SetTagBelow(string tag) => throw new NotImplementedException();

    public DelayedCall CallLater(Action call, float seconds, float every = 0) => throw new NotImplementedException();

    /// <summary>Calls a method of one of the object's components by its name.</summary>
    public DelayedCall CallLater(Component on, string method, float seconds, float every = 0) => throw new NotImplementedException();
    public bool IsCallPending(Component on, string method) => throw new NotImplementedException();
    public void CancelCalls(Component on, string? method = null) => throw new NotImplementedException();
    public void CancelCalls() => throw new NotImplementedException();

    public override string ToString() => Name;
}
