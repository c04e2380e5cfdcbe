namespace GameClient.Scripting;

/// <summary>A function of a script. A call raises a <see cref="LuaException"/> when the script fails.</summary>
public sealed class LuaFunction : LuaReference
{
    /// <summary>A function keeps one callback of each type, so that a listener can be removed again.</summary>
    internal readonly Dictionary<Type, Delegate> Callbacks = [];

    internal LuaFunction(LuaRuntime lua, int number, nint pointer) : base(lua, number, pointer) { }

    /// <summary>Returns the function's first result.</summary>
    public object? Call(params ReadOnlySpan<object?> arguments)
    {
        if (!Lua.Begin(this))
            return null;
        foreach (var argument in arguments)
            Lua.Push(argument);
        Lua.Call(arguments.Length, 1);
        return Lua.Take();
    }

    /// <summary>Returns the results as values of these types, or null when the function returns <see cref="PatchSlot.Original"/>.</summary>
    internal object?[]? CallFor(Type[] types, ReadOnlySpan<object?> arguments)
    {
        if (!Lua.Begin(this))
            return null;
        foreach (var argument in arguments)
            Lua.Push(argument);
        Lua.Call(arguments.Length, Math.Max(types.Length, 1));
        return Lua.Take(types);
    }

    public void Run() => Begin()?.Run(0);
    public void Run<A>(A a) => Begin()?.With(a).Run(1);
    public void Run<A, B>(A a, B b) => Begin()?.With(a).With(b).Run(2);
    public void Run<A, B, C>(A a, B b, C c) => Begin()?.With(a).With(b).With(c).Run(3);
    public void Run<A, B, C, D>(A a, B b, C c, D d) => Begin()?.With(a).With(b).With(c).With(d).Run(4);

    public T? Get<T>() => Begin() is { } lua ? lua.Get<T>(0) : default;
    public T? Get<A, T>(A a) => Begin() is { } lua ? lua.With(a).Get<T>(1) : default;
    public T? Get<A, B, T>(A a, B b) => Begin() is { } lua ? lua.With(a).With(b).Get<T>(2) : default;
    public T? Get<A, B, C, T>(A a, B b, C c) => Begin() is { } lua ? lua.With(a).With(b).With(c).Get<T>(3) : default;
    public T? Get<A, B, C, D, T>(A a, B b, C c, D d) => Begin() is { } lua ? lua.With(a).With(b).With(c).With(d).Get<T>(4) : default;

    LuaRuntime? Begin() => Lua.Begin(this) ? Lua : null;

    public override string ToString() => $"function: 0x{Pointer:x}";
}
