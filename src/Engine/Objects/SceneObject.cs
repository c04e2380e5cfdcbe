namespace Engine;

/// <summary>A node of the scene tree, with a name, a placement, an active flag and components.</summary>
public sealed class SceneObject : EngineObject
{
    static readonly List<Component> receivers = [];
    static int ids;
    bool active = true;

    /// <summary>Below a rectangle the new object gets a rectangle too.</summary>
    public SceneObject(string name = "", Place? parent = null) : this(name, parent, parent is RectPlace) { }

    /// <summary>A new object that has a rectangle (<see cref="RectPlace"/>), as widgets need it.</summary>
    public static SceneObject NewRect(string name = "", Place? parent = null) => new(name, parent, true);

    /// <summary>Creates the root of a template. Neither it nor its descendants ever wake.</summary>
    internal static SceneObject NewTemplate(string name, bool rect) => new(name, null, rect, isTemplate: true);

    SceneObject(string name, Place? parent, bool rect, bool isTemplate = false) : this(name, rect)
    {
        IsTemplate = isTemplate || parent && parent.Object.IsTemplate;
        Place.Enter(parent ? parent : null);
        ParentChanged();
    }

    /// <summary>An object that is not in any tree yet.</summary>
    SceneObject(string name, bool rect)
    {
        StartFunctions.Run();
        Name = name;
        Id = ++ids;
        Place = (Place)ComponentKind.Of(rect ? typeof(RectPlace) : typeof(Place)).Make(this);
        All.Add(Place);
    }

    public string Name { get; set; }

    /// <summary>Unique within this run.</summary>
    public int Id { get; }

    /// <summary>The object's own flag; see also <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Place.BranchChanged();
            ParentChanged();
        }
    }

    /// <summary>Whether the object and all its ancestors are active.</summary>
    public bool ActiveInTree { get; internal set; }

    /// <summary>0 to 31, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Whether the object and its descendants are kept when another scene is loaded.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>A loaded template: never awake, only read and cloned.</summary>
    public bool IsTemplate { get; internal set; }

    public Place Place { get; }

    /// <summary>The place as a rectangle, or null for objects of the 3D world.</summary>
    public RectPlace? Rect => Place as RectPlace;

    public IReadOnlyList<Component> Components => All;
    internal List<Component> All { get; } = [];

    /// <summary>If the object is active, the created and enabled callbacks run before this returns.</summary>
    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        if (type.IsAssignableTo(typeof(Place)))
            throw new ArgumentException("An object has its place from the start.");
        var component = ComponentKind.Of(type).Make(this);
        All.Add(component);
        Place.BranchChanged();
        LifeCycle.Added(component);
        return component;
    }

    /// <summary>The first component of this type, subclass or interface on this object.</summary>
    [NeverDestroyed]
    public T? Get<T>() where T : class
    {
        foreach (var component in All)
            if (component is T found && !component.Destroyed)
                return found;
        return null;
    }

    public object? Get(Type type)
    {
        foreach (var component in All)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component => Get<T>() is { } found ? found : Add<T>();

    /// <summary>Searches this object and then its ancestors. Inactive ancestors count only with <paramref name="hidden"/>.</summary>
    [NeverDestroyed]
    public T? GetAbove<T>(bool hidden = false) where T : class
    {
        for (var place = Place; place is not null; place = place.Parent)
            if ((hidden || place.Object.active || place == Place) && place.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    public object? GetAbove(Type type, bool hidden = false)
    {
        for (var place = Place; place is not null; place = place.Parent)
            if ((hidden || place.Object.active || place == Place) && place.Object.Get(type) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Searches this object and its descendants depth first, inactive branches only with <paramref name="hidden"/>. It can also be
    /// called on templates and hidden objects.
    /// </summary>
    [NeverDestroyed]
    public T? GetBelow<T>(bool hidden = false) where T : class
    {
        if (Get<T>() is { } found)
            return found;
        foreach (var child in Place.Children)
            if ((hidden || child.Object.active) && child.Object.GetBelow<T>(hidden) is { } below)
                return below;
        return null;
    }

    public object? GetBelow(Type type, bool hidden = false)
    {
        if (Get(type) is { } found)
            return found;
        foreach (var child in Place.Children)
            if ((hidden || child.Object.active) && child.Object.GetBelow(type, hidden) is { } below)
                return below;
        return null;
    }

    /// <summary>Collects the matches on this object and its descendants, depth first.</summary>
    public List<T> GetAllBelow<T>(bool hidden = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, hidden);
        return found;
    }

    /// <summary>Appends the matches to the list.</summary>
    public void GetAllBelow<T>(List<T> into, bool hidden = false) where T : class
    {
        foreach (var component in All)
            if (component is T found)
                into.Add(found);
        foreach (var child in Place.Children)
            if (hidden || child.Object.active)
                child.Object.GetAllBelow(into, hidden);
    }

    public List<object> GetAllBelow(Type type, bool hidden = false)
    {
        var all = GetAllBelow<object>(hidden);
        all.RemoveAll(component => !type.IsInstanceOfType(component));
        return all;
    }

    /// <summary>Finds an object below by its path, "BK/Name"; hidden ones too.</summary>
    public SceneObject? Child(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in Place.Children)
            if (name.SequenceEqual(child.Object.Name) && (slash < 0 ? child.Object : child.Object.Child(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }

    /// <summary>The first active object of this name anywhere below.</summary>
    public SceneObject? Below(string name)
    {
        foreach (var child in Place.Children)
            if (child.Object.active && (child.Object.Name == name ? child.Object : child.Object.Below(name)) is { } found)
                return found;
        return null;
    }

    /// <summary>Makes a deep copy with the same local values. The copy wakes after it has been parented.</summary>
    public SceneObject Clone(Place? parent = null)
    {
        var copy = Copies.Of(this);
        copy.Place.Enter(parent ? parent : null);
        copy.ParentChanged();
        return copy;
    }

    /// <summary>Makes a deep copy without a parent, at a world position.</summary>
    public SceneObject Clone(Vector3 position, Quaternion rotation)
    {
        var copy = Copies.Of(this);
        copy.Place.Enter(null);
        copy.Place.Position = position;
        copy.Place.Rotation = rotation;
        copy.ParentChanged();
        return copy;
    }

    /// <summary>Returns a detached object with the same name, active flag, layer and tag, but no components.</summary>
    internal SceneObject NewLike() => new(Name, Place is RectPlace) { active = active, Layer = Layer, Tag = Tag };

    /// <summary>Destroys the object at the end of the frame, or after a delay in game seconds.</summary>
    public void Destroy(float after = 0) => LifeCycle.Doom(this, after);
    public void DestroyNow() => LifeCycle.Destroy(this);

    public void DestroyChildren(bool now = false)
    {
        foreach (var child in Place.Children.ToArray())
            if (now)
                child.Object.DestroyNow();
            else
                child.Object.Destroy();
    }

    /// <summary>Destroys a component at the end of the frame, or immediately.</summary>
    public void Remove(Component component, bool now = false)
    {
        if (now)
            LifeCycle.Destroy(component);
        else
            LifeCycle.Doom(component);
    }

    /// <summary>Destroys a component after a delay in game seconds.</summary>
    public void Remove(Component component, float after) => LifeCycle.Doom(component, after);

    /// <summary>Calls the method of this name on every component that has one.</summary>
    public void Send(string method, object? argument = null)
    {
        // The list is a stack: nested sends push their receivers and pop them again.
        var first = receivers.Count;
        receivers.AddRange(All);
        for (int i = first, end = receivers.Count; i < end; i++)
            if (receivers[i] is { Destroyed: false } component)
                try { NamedMethod.Of(component.GetType(), method).Call(component, argument); }
                catch (Exception e) { Log.Exception(e, component); }
        receivers.RemoveRange(first, receivers.Count - first);
    }

    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in Place.Children)
            child.Object.SetLayerBelow(layer);
    }

    public void SetTagBelow(string tag)
    {
        Tag = tag;
        foreach (var child in Place.Children)
            child.Object.SetTagBelow(tag);
    }

    public DelayedCall CallLater(Action call, float seconds, float every = 0) => new(this, call, null, seconds, every);

    /// <summary>Calls a method of a component by its name.</summary>
    public DelayedCall CallLater(Component on, string method, float seconds, float every = 0)
    {
        var named = NamedMethod.Of(on.GetType(), method);
        if (!named.Exists)
            Log.Error($"{on.GetType().Name} has no method {method} to call later.", on);
        return new(on, () => named.Call(on), method, seconds, every);
    }

    /// <summary>Whether a delayed call of this method is pending, scheduled by name or by delegate.</summary>
    public bool IsCallPending(Component on, string method) => DelayedCall.IsPending(on, method);
    public void CancelCalls(Component on, string? method = null) => DelayedCall.CancelAll(on, method);
    public void CancelCalls() => DelayedCall.CancelAll(this);

    public override string ToString() => Name;

    /// <summary>Wakes the object or puts it to sleep to match its own flag and its ancestors.</summary>
    internal void ParentChanged()
    {
        var on = active && !IsTemplate && !IsEnding && !LifeCycle.IsClosing && (Place.Parent is not { } above || above.Object.ActiveInTree);
        if (on == ActiveInTree)
            return;
        if (on)
            LifeCycle.Wake(this);
        else
            LifeCycle.Sleep(this);
    }
}
