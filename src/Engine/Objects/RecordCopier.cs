namespace Engine;

/// <summary>Copies plain objects that templates make, such as the items of a list. Other classes are the code's own affair.</summary>
static class RecordCopier
{
    static readonly Dictionary<Type, Action<object, object>?> classes = new() { [typeof(Curve)] = null, [typeof(Gradient)] = null };

    /// <summary>A template has made an object of this class.</summary>
    public static void Add(Type type) => classes.TryAdd(type, null);

    /// <summary>What the copy's constructor has made stays where the class is not one for templates.</summary>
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
