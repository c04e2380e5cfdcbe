using System.Reflection;

namespace GameClient.Scripting;

/// <summary>All methods of a class that share a name. A call takes the one that fits its arguments best.</summary>
sealed class LuaMethod
{
    static readonly Dictionary<Delegate, LuaMethod> functions = [];

    readonly LuaOverload[] overloads;
    readonly string name;

    LuaMethod(string name, LuaOverload[] overloads)
    {
        this.name = name;
        this.overloads = overloads;
        Number = All.Count;
        All.Add(this);
    }

    /// <summary>Indexed by <see cref="Number"/>, which is how scripts refer to a method.</summary>
    public static List<LuaMethod> All { get; } = [];

    public int Number { get; }

    public static LuaMethod Of(Type type, MethodBase[] methods) =>
        new($"{type.Name}{(methods is [MethodInfo method, ..] ? "." + method.Name : "")}", Array.ConvertAll(methods, method => new LuaOverload(method, null)));

    /// <summary>Wraps a host function together with its target.</summary>
    public static LuaMethod Of(string name, Delegate function)
    {
        if (!functions.TryGetValue(function, out var method))
            functions[function] = method = new(name, [new(function.GetType().GetMethod("Invoke")!, function)]);
        return method;
    }

    /// <summary>Calls with the values on the stack from <paramref name="first"/> on, the object itself before the arguments.</summary>
    public int Call(LuaRuntime lua, int first)
    {
        LuaOverload? best = null;
        var bestFit = LuaRuntime.NoFit;
        if (overloads.Length == 1)
            best = overloads[0];
        else
            foreach (var overload in overloads)
                if (overload.Fit(lua, first) is var fit && fit < bestFit)
                    (best, bestFit) = (overload, fit);
        return best?.Call(lua, first, name) ?? throw new LuaException(overloads.Length == 0 ? $"{name} can't be made by scripts" : $"No {name} takes these arguments", null);
    }
}
