using System.Collections.Concurrent;
using System.Reflection;
using HarmonyLib;

namespace GameClient.Scripting;

/// <summary>
/// Replaces a method of the game with a script function: <c>patch(GameClient.ModBag, "AddItem", function(self, id, amount) … end)</c>.
/// Patching with nil restores the method. The original also runs if the function returns <see cref="Original"/> or fails, and for objects of
/// other classes that inherit the same method.
/// </summary>
sealed class PatchSlot
{
    /// <summary>The global "original" of scripts.</summary>
    public static readonly object Original = new();

    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly Harmony harmony = new("scripts");

    /// <summary>Methods can be called by any thread.</summary>
    static readonly ConcurrentDictionary<MethodBase, PatchSlot[]> filled = [];

    /// <summary>The platform bridges, the scripting host itself and the reading of what servers send can't be patched.</summary>
    static readonly Type[] withoutSlots = [typeof(SDKManager), typeof(AnchorManager), typeof(AnalyticsMgr), typeof(JToken), typeof(JsonReader),
        typeof(LuaApp), typeof(LuaAssembly), typeof(LuaTableExt), typeof(LuaDelegate), typeof(LuaComponent), typeof(LuaComSerializer), typeof(LuaField)];

    /// <summary>The class that the script has named, which may inherit the method.</summary>
    readonly Type type;
    readonly LuaFunction function;
    readonly bool hasResult;

    /// <summary>The arguments that the method changes for its caller.</summary>
    readonly int[] changed;

    /// <summary>What the function should return: the method's result, then those arguments.</summary>
    readonly Type[] results;

    PatchSlot(Type type, MethodBase method, LuaFunction function)
    {
        (this.type, this.function) = (type, function);
        var parameters = method.GetParameters();
        changed = [.. parameters.Where(parameter => parameter.ParameterType.IsByRef).Select(parameter => parameter.Position)];
        hasResult = HasResult(method);
        results = [.. hasResult ? [((MethodInfo)method).ReturnType] : Type.EmptyTypes, .. changed.Select(i => parameters[i].ParameterType.GetElementType()!)];
    }

    static bool HasResult(MethodBase method) => method is MethodInfo { ReturnType: var type } && type != typeof(void);

    /// <param name="name">"AddItem", or "AddItem(Int32, Int32)" where several methods share the name; "get_Name" and "set_Name" of a property.</param>
    /// <param name="function">Null restores the original method.</param>
    /// <exception cref="LuaException">The method has no slot; the message says why.</exception>
    public static void Set(Type type, string name, LuaFunction? function)
    {
        var method = Find(type, name);
        if (WhyNot(method) is { } reason)
            throw new LuaException($"{type.Name}.{name} can't be replaced: {reason}", null);
        if (method.IsStatic)
            type = method.DeclaringType!; // No object tells through which class it is called.

        // A subclass comes before the classes that it inherits from.
        var others = Array.FindAll(filled.GetValueOrDefault(method, []), slot => slot.type != type);
        PatchSlot[] slots = function is null ? others
            : [.. others.Where(slot => slot.type.IsSubclassOf(type)), new(type, method, function), .. others.Where(slot => !slot.type.IsSubclassOf(type))];
        if (slots.Length == 0)
        {
            if (filled.TryRemove(method, out _))
                harmony.Unpatch(method, HarmonyPatchType.Prefix, harmony.Id);
            return;
        }
        if (!filled.ContainsKey(method))
            harmony.Patch(method, prefix: new(typeof(PatchSlot), HasResult(method) ? nameof(InsteadOfResult) : nameof(Instead)));
        filled[method] = slots;
    }

    /// <summary>Restores all patched methods.</summary>
    public static void Clear()
    {
        foreach (var method in filled.Keys)
            harmony.Unpatch(method, HarmonyPatchType.Prefix, harmony.Id);
        filled.Clear();
    }

    static MethodBase Find(Type type, string name)
    {
        var plain = name.Split('(')[0];
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
        {
            var found = t.GetMember(plain, MemberTypes.Method | MemberTypes.Constructor, Declared).Cast<MethodBase>().ToArray();
            if (found.Length > 1 || name != plain)
                found = Array.FindAll(found, method => Signature(method) == name.Replace(" ", ""));
            if (found.Length == 1)
                return found[0];
            if (t.GetMember(plain, MemberTypes.Method | MemberTypes.Constructor, Declared) is { Length: > 0 } several)
                throw new LuaException($"{t.Name} has {string.Join(" and ", several.Select(method => Signature((MethodBase)method)))}: which one?", null);
        }
        throw new LuaException($"{type.Name} has no method {name}", null);
    }

    internal static string Signature(MethodBase method) => $"{method.Name}({string.Join(',', method.GetParameters().Select(parameter => parameter.ParameterType.Name))})";

    static string? WhyNot(MethodBase method)
    {
        var type = method.DeclaringType!;
        if (type.Assembly != typeof(PatchSlot).Assembly)
            return "it is no method of the client";
        if (!ScriptReach.Allows(type) || ScriptReach.Withholds(method) || Array.Exists(withoutSlots, closed => closed.IsAssignableFrom(type)))
            return "it is closed to scripts";
        if (method.IsAbstract)
            return "it has no body; replace it in the classes that fill it in";
        if (method.ContainsGenericParameters || type.ContainsGenericParameters || method.IsGenericMethod || type.IsGenericType)
            return "it is generic";
        if (method.GetMethodBody() is null)
            return "its body is not the client's";
        if (method is MethodInfo { ReturnType.IsByRef: true } || method.GetParameters().Any(parameter => parameter.ParameterType.IsByRefLike))
            return "its values can't travel to scripts";
        if ((method.MethodImplementationFlags & MethodImplAttributes.NoInlining) == 0)
            return "it may have become part of its callers; replace those";
        return null;
    }

    static bool Instead(MethodBase __originalMethod, object? __instance, object?[] __args)
    {
        object? nothing = null;
        return InsteadOfResult(__originalMethod, __instance, __args, ref nothing);
    }

    /// <summary>Returns false when the script has done the method's work.</summary>
    static bool InsteadOfResult(MethodBase __originalMethod, object? __instance, object?[] __args, ref object? __result)
    {
        if (!filled.TryGetValue(__originalMethod, out var slots)
            || Array.Find(slots, slot => __instance is null || slot.type.IsInstanceOfType(__instance)) is not { function.Lua.IsUsable: true } slot)
            return true;
        try
        {
            if (slot.function.CallFor(slot.results, __originalMethod.IsStatic ? __args : [__instance, .. __args]) is not { } given)
                return true;
            if (slot.hasResult)
                __result = given[0];
            for (var i = 0; i < slot.changed.Length; i++)
                __args[slot.changed[i]] = given[^(slot.changed.Length - i)];
            return false;
        }
        catch (Exception e)
        {
            Log.Exception(e, __instance);
            return true;
        }
    }
}
