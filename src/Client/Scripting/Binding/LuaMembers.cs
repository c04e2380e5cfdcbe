using System.Reflection;

namespace GameClient.Scripting;

/// <summary>What scripts can use of a class, looked up by name when it is first asked for: a value, a method or a class inside.</summary>
sealed class LuaMembers
{
    /// <summary>The name of the method that makes objects.</summary>
    public const string Constructor = ".ctor";

    const BindingFlags Public = BindingFlags.Public | BindingFlags.DeclaredOnly;
    static readonly Dictionary<object, LuaMembers> known = [];

    readonly Dictionary<string, object?> byName = [];
    readonly Type type;
    readonly BindingFlags kind;

    LuaMembers(Type type, BindingFlags kind) => (this.type, this.kind) = (type, kind | Public);

    /// <summary>Returns the members of an object, or the static members of a class.</summary>
    public static LuaMembers Of(object target)
    {
        object key = target is LuaClass ? target : target.GetType();
        if (!known.TryGetValue(key, out var members))
            known[key] = members = target is LuaClass c ? new(c.Type, BindingFlags.Static) : new(target.GetType(), BindingFlags.Instance);
        return members;
    }

    /// <summary>A <see cref="LuaValue"/>, <see cref="LuaMethod"/>, <see cref="LuaClass"/>, or null.</summary>
    public object? Find(string name)
    {
        if (!byName.TryGetValue(name, out var member))
            byName[name] = member = Look(name);
        return member;
    }

    object? Look(string name)
    {
        if (name == Constructor)
            return LuaMethod.Of(type, type.IsAbstract ? [] : Array.FindAll(type.GetConstructors(), ScriptReach.Allows));

        var methods = new List<MethodInfo>();
        for (var t = type; t is not null; t = t.BaseType)
        {
            if (!ScriptReach.Opens(t))
                continue;
            foreach (var member in t.GetMember(name, kind))
            {
                if (!ScriptReach.Allows(member))
                    continue;
                if (member is not MethodInfo method)
                    return member is Type nested ? LuaClass.Of(nested) : new LuaValue(member);
                if (!methods.Exists(known => known.GetBaseDefinition() == method.GetBaseDefinition()))
                    methods.Add(method);
            }
        }
        return methods.Count > 0 ? LuaMethod.Of(type, [.. methods]) : null;
    }
}
