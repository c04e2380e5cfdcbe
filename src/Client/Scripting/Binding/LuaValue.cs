/*
 * Reads and writes one member by reflection: the field or the property's public accessors are
 * picked once, at construction, and each access only tests which of them is there.
 */
using System.Reflection;

namespace GameClient.Scripting;

/// <summary>A field or property that scripts can use.</summary>
sealed class LuaValue(MemberInfo member)
{
    readonly FieldInfo? field = member as FieldInfo;
    readonly MethodInvoker? getter = (member as PropertyInfo)?.GetMethod is { IsPublic: true } method ? MethodInvoker.Create(method) : null;
    /// <summary>
    /// Null for a property with a private setter, so Set throws for it even though the class itself
    /// can assign it.
    /// </summary>
    readonly MethodInvoker? setter = (member as PropertyInfo)?.SetMethod is { IsPublic: true } method ? MethodInvoker.Create(method) : null;

    public Type Type => member is FieldInfo { FieldType: var type } ? type : ((PropertyInfo)member).PropertyType;

    public object? Get(object? target) =>
        field is not null ? field.GetValue(target) : getter is not null ? getter.Invoke(target) : throw new LuaException($"{member.Name} can only be set", null);

    public void Set(object? target, object? value)
    {
        // Constants and readonly fields fail this test and, as fields have no setter, end in the
        // exception.
        if (field is { IsInitOnly: false, IsLiteral: false })
            field.SetValue(target, value);
        else if (setter is not null)
            setter.Invoke(target, value);
        else
            throw new LuaException($"{member.Name} can only be read", null);
    }
}
