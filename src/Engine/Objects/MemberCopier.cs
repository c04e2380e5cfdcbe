/*
 * Builds, for one class, a delegate of emitted IL that copies member by member from its first
 * argument to its second; RecordCopier keeps the result for each class. For walks the class and
 * its bases, asks WayOf how each member's type is treated, and calls the method from CopierOf
 * where sharing the value will not do. Members left out keep what the copy's constructor gave
 * them.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// Copies the members that templates can set: public fields, field-backed properties, lists and events. It writes the backing fields,
/// so that no setter runs on a half-built object.
/// </summary>
static class MemberCopier
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const byte LoadThis = 0x02, LoadField = 0x7B, Return = 0x2A;

    public static Action<object, object> For(Type type)
    {
        var method = new DynamicMethod($"Copy{type.Name}", null, [typeof(object), typeof(object)], typeof(MemberCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        LocalBuilder source = code.DeclareLocal(type), copy = code.DeclareLocal(type);
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, type);
        code.Emit(OpCodes.Stloc, source);
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Castclass, type);
        code.Emit(OpCodes.Stloc, copy);
        // DeclaredOnly shows one class at a time, so the walk climbs the bases to reach their
        // private backing fields too.
        for (var t = type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType)
        {
            foreach (var field in t.GetFields(Own))
                if (field.IsPublic)
                    Add(field, !field.IsInitOnly);
            // A getter counts only if its whole body loads one field and returns it: seven bytes,
            // with the field's token at offset 2. Computed properties are therefore not copied.
            foreach (var property in t.GetProperties(Own))
                if (property.GetMethod is { IsPublic: true } getter && ShownField(getter) is { } field && field.FieldType == property.PropertyType)
                    Add(field, property.SetMethod is { IsPublic: true });
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();

        void Add(FieldInfo field, bool writable)
        {
            var way = WayOf(field.FieldType);
            // A member that cannot be written is still handled if it is a list or an event, whose
            // existing object can be filled.
            if (way == CopyWay.LeftOut || !writable && !IsFilledInPlace(field.FieldType))
                return;
            if (writable)
                code.Emit(OpCodes.Ldloc, copy);
            code.Emit(OpCodes.Ldloc, source);
            code.Emit(OpCodes.Ldfld, field);
            if (way == CopyWay.Copied)
            {
                // The copier gets the source's value and the one already in the copy. For a member
                // that cannot be written the result is popped, and only what happened to the
                // existing object counts.
                code.Emit(OpCodes.Ldloc, copy);
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Call, CopierOf(field.FieldType));
            }
            if (writable)
                code.Emit(OpCodes.Stfld, field);
            else
                code.Emit(OpCodes.Pop);
        }
    }

    /// <summary>The method that makes counterparts of values of this type.</summary>
    public static MethodInfo CopierOf(Type type) => typeof(ValueCopier<>).MakeGenericType(type).GetMethod(nameof(ValueCopier<>.Copy))!;

    /// <summary>Returns the backing field of a trivial getter, or null.</summary>
    static FieldInfo? ShownField(MethodInfo getter) =>
        getter.GetMethodBody()?.GetILAsByteArray() is [LoadThis, LoadField, _, _, _, _, Return] code
            ? getter.Module.ResolveField(BitConverter.ToInt32(code, 2), getter.DeclaringType!.GetGenericArguments(), null) : null;

    static bool IsFilledInPlace(Type type) => type.IsAssignableTo(typeof(EventBase)) || IsList(type);

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    public static CopyWay WayOf(Type type)
    {
        if (type == typeof(string) || type.IsAssignableTo(typeof(Asset)))
            return CopyWay.Shared;
        if (type.IsValueType)
            return HoldsReferences(type) ? CopyWay.Copied : CopyWay.Shared;
        if (type.IsArray)
            return WayOf(type.GetElementType()!) == CopyWay.LeftOut ? CopyWay.LeftOut : CopyWay.Copied;
        if (IsList(type))
            return WayOf(type.GenericTypeArguments[0]) == CopyWay.LeftOut ? CopyWay.LeftOut : CopyWay.Copied;
        // Strings and lists must be decided before this test, which would leave them out as types
        // of the core library. A Dictionary or an Action is left out here.
        return type != typeof(object) && (type.IsAssignableTo(typeof(Delegate)) || type.Assembly == typeof(object).Assembly || type.Namespace?.StartsWith("System") == true)
            ? CopyWay.LeftOut : CopyWay.Copied;
    }

    /// <summary>
    /// Primitives are ruled out first because int, for one, has an instance field of its own type,
    /// and the recursion would not end.
    /// </summary>
    static bool HoldsReferences(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsPointer && type.GetFields(Own).Any(field => !field.FieldType.IsValueType || HoldsReferences(field.FieldType));
}
