/*
 * Copies one value of type T while an object is cloned, remapping engine objects through
 * Copies.CounterpartOf. The way is chosen once per T, when the static delegate is initialised, so
 * later calls only invoke it. Arrays, lists and structs pass their parts on to the copier of the
 * part's own type, which makes the copy deep wherever MemberCopier.WayOf answers Copied.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>Copies a value for a clone. <c>made</c> is the value that the clone's constructor set.</summary>
static class ValueCopier<T>
{
    static readonly Func<T, T, T> copy = Choose();

    public static T Copy(T value, T made) => copy(value, made);

    static Func<T, T, T> Choose()
    {
        var type = typeof(T);
        if (type.IsValueType)
            return CopyStruct();
        if (type.IsArray)
            return Generic(nameof(CopyArray), type.GetElementType()!);
        if (MemberCopier.IsList(type))
            return Generic(nameof(CopyList), type.GenericTypeArguments[0]);
        if (type.IsAssignableTo(typeof(EventBase)))
            return CopyEvent;
        if (type.IsAssignableTo(typeof(EngineObject)))
            return (value, _) => (T)Copies.CounterpartOf(value)!;
        // The declared type says too little here, so CopyAny decides by the runtime type at each
        // call.
        return (value, made) => (T)CopyAny(value, made)!;
    }

    /// <summary>
    /// Closes the named method over the item type: for T = List&lt;int&gt;, CopyList&lt;int&gt; has
    /// exactly the signature of Func&lt;T, T, T&gt;.
    /// </summary>
    static Func<T, T, T> Generic(string method, Type item) =>
        typeof(ValueCopier<T>).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(item).CreateDelegate<Func<T, T, T>>();

    static TItem[]? CopyArray<TItem>(TItem[]? value, TItem[]? made)
    {
        // An empty array has no elements to change, so both sides can share it.
        if (value is null or [])
            return value;
        // The shallow clone already holds the right elements unless they need copying themselves;
        // those are replaced one by one.
        var copy = (TItem[])value.Clone();
        if (MemberCopier.WayOf(typeof(TItem)) == CopyWay.Copied)
            for (var i = 0; i < copy.Length; i++)
                copy[i] = ValueCopier<TItem>.Copy(copy[i], default!);
        return copy;
    }

    static List<TItem>? CopyList<TItem>(List<TItem>? value, List<TItem>? made)
    {
        if (value is null)
            return null;
        // Refills the list that the clone's constructor made, so other references to it stay
        // valid; clearing drops the constructor's entries. A null source gives null even then.
        made ??= new(value.Count);
        made.Clear();
        if (MemberCopier.WayOf(typeof(TItem)) == CopyWay.Shared)
            made.AddRange(value);
        else
            foreach (var item in value)
                made.Add(ValueCopier<TItem>.Copy(item, default!));
        return made;
    }

    static T CopyEvent(T value, T made)
    {
        // A null source leaves the clone with the event from its constructor.
        if (value is not EventBase source)
            return made;
        // Uses the source's runtime type, which may be a subclass of T and needs a public
        // parameterless constructor.
        made ??= (T)Activator.CreateInstance(value.GetType())!;
        source.CopyTo((EventBase)(object)made, Copies.CounterpartOf);
        return made;
    }

    /// <summary>Interfaces, plain classes and objects may hold anything.</summary>
    static object? CopyAny(object? value, object? made) => value switch
    {
        null or string or ValueType => value,
        EngineObject => Copies.CounterpartOf(value),
        _ => RecordCopier.Copy(value, made),
    };

    /// <summary>Emits a method that copies a struct and remaps the references in it.</summary>
    static Func<T, T, T> CopyStruct()
    {
        // Skipping visibility checks lets the emitted code reach private fields.
        var method = new DynamicMethod($"Copy{typeof(T).Name}", typeof(T), [typeof(T), typeof(T)], typeof(MemberCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (MemberCopier.WayOf(field.FieldType) == CopyWay.Copied)
            {
                // The stack gets the address of the first argument, then the field of value and of
                // made; the copier turns those two into one, which is stored at the address. The
                // argument is a copy, so the source struct stays as it was, and fields not handled
                // here keep their values.
                code.Emit(OpCodes.Ldarga_S, (byte)0);
                code.Emit(OpCodes.Ldarg_0);
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Call, MemberCopier.CopierOf(field.FieldType));
                code.Emit(OpCodes.Stfld, field);
            }
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<T, T, T>>();
    }
}
