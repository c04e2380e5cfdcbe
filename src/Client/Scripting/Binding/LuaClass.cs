namespace GameClient.Scripting;

/// <summary>A game class as scripts see it. Calling it constructs an object, and its members are the static ones.</summary>
sealed class LuaClass
{
    static readonly Dictionary<Type, LuaClass> known = [];

    LuaClass(Type type) => Type = type;

    public Type Type { get; }

    public static LuaClass Of(Type type)
    {
        if (!known.TryGetValue(type, out var found))
            known[type] = found = new(type);
        return found;
    }

    public override string ToString() => Type.FullName!;
}
