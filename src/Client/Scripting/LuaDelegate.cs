using GameClient.Scripting;

namespace GameClient;

/// <summary>Converts script functions to delegates. Each delegate type is analysed once.</summary>
public static partial class LuaDelegate
{
    static readonly Type[] actions = [typeof(Bind_Action), typeof(Bind_Action<>), typeof(Bind_Action<,>), typeof(Bind_Action<,,>), typeof(Bind_Action<,,,>)];
    static readonly Type[] functions = [typeof(Bind_Func<>), typeof(Bind_Func<,>), typeof(Bind_Func<,,>), typeof(Bind_Func<,,,>), typeof(Bind_Func<,,,,>)];

    static readonly Dictionary<Type, ICreateDelegate> mapBind = [];

    /// <summary>Accepts only callback types whose parameters and result are references. Otherwise logs the reason and returns null.</summary>
    public static Delegate? Create(Type? deletype, LuaFunction? luaFunc)
    {
        if (deletype is null || luaFunc is null)
        {
            Log.Error($"LuaDelegate.Create: {(deletype is null ? nameof(deletype) : nameof(luaFunc))} == null!");
            return null;
        }
        var invoke = deletype.GetMethod("Invoke")!;
        var problem = invoke.GetParameters().Any(parameter => parameter.ParameterType.IsValueType) ? "参数包含值类型:"
            : invoke.ReturnType.IsValueType && invoke.ReturnType != typeof(void) ? "返回值是值类型:"
            : invoke.GetParameters().Length >= actions.Length ? "还没有支持这么多参数的委托:"
            : null;
        if (problem is null)
            return Bind(deletype, luaFunc);
        Log.Error(problem + deletype.FullName);
        return null;
    }

    /// <summary>Returns a callback of another type with the same target and method.</summary>
    public static Delegate ChangeType(Type targetType, Delegate dele) => Delegate.CreateDelegate(targetType, dele.Target, dele.Method);

    /// <summary>Returns null for a callback type with more than four parameters. A function has one callback of each type.</summary>
    internal static Delegate? Bind(Type type, LuaFunction function)
    {
        if (function.Callbacks.TryGetValue(type, out var callback))
            return callback;
        if (!mapBind.TryGetValue(type, out var binder))
        {
            if (BinderOf(type) is not { } made)
                return null;
            mapBind[type] = binder = made;
        }
        callback = binder.CreateDelegate(function);
        return function.Callbacks[type] = callback.GetType() == type ? callback : ChangeType(type, callback);
    }

    static ICreateDelegate? BinderOf(Type type)
    {
        if (type.GetMethod("Invoke") is not { } invoke)
            return null;
        var types = Array.ConvertAll(invoke.GetParameters(), parameter => parameter.ParameterType);
        if (types.Length >= actions.Length || Array.Exists(types, one => one.IsByRef || one.IsByRefLike))
            return null;
        var binder = invoke.ReturnType == typeof(void) ? actions[types.Length] : functions[types.Length];
        if (invoke.ReturnType != typeof(void))
            types = [.. types, invoke.ReturnType];
        return (ICreateDelegate)Activator.CreateInstance(types.Length == 0 ? binder : binder.MakeGenericType(types))!;
    }
}
