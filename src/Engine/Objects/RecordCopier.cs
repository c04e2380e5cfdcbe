namespace Engine;

/// <summary>Copies plain objects of the classes that templates create, such as list items. Other classes are not copied.</summary>
static class RecordCopier
{
    static readonly Dictionary<Type, Action<object, object>?> classes = new() { [typeof(Curve)] = null, [typeof(Gradient)] = null };

    /// <summary>Registers a class that a template has instantiated.</summary>
    public static void Add(Type type) => classes.TryAdd(type, null);

    /// <summary>For an unregistered class, the value that the copy's constructor set is kept.</summary>
    public static object? Copy(object value, object? made)
    {
        var type = value.GetType();
        if (!classes.TryGetValue(type, out var copier))
            return made;
        if (copier is null)
            classes[type] = copier = MemberCopier.For(type);
        var copy = Activator.CreateInstance(type, nonPublic: true)!;
        copier(value, copy);
        return copy;
    }
}
