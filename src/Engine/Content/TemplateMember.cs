/*
 * Wraps one field or property found by reflection, so that values can be read, set and appended
 * without regard to which of the two it is. The constructor works out once, from type, name and
 * annotations, how the member may be used; Get, Set and Append then act on whatever object they
 * are given.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>A field or property that templates may set.</summary>
sealed class TemplateMember
{
    static readonly NullabilityInfoContext nullability = new();
    readonly FieldInfo? field;
    readonly PropertyInfo? property;
    readonly MethodInvoker? setter;

    public TemplateMember(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        OtherName = member.GetCustomAttribute<TemplateNameAttribute>()?.Name;
        Type = field?.FieldType ?? property!.PropertyType;
        ItemType = ItemTypeOf(Type);
        IsEvent = Type.IsAssignableTo(typeof(EventBase));
        // Only an int counts, in any casing of the suffix: an int "hitMask" does, a uint of that
        // name does not.
        IsMask = Type == typeof(int) && Name.EndsWith("mask", StringComparison.OrdinalIgnoreCase);
        // A non-public setter still gets an invoker above, but leaves this false.
        CanSet = field is { IsInitOnly: false } || property?.SetMethod is { IsPublic: true };
        if (property?.SetMethod is { } set)
            setter = MethodInvoker.Create(set);
        // Nullable annotations decide: a field of type Sprite is required, one of type Sprite? is
        // not. Properties never are.
        IsRequired = field is not null && Type.IsAssignableTo(typeof(EngineObject)) && nullability.Create(field).ReadState == NullabilityState.NotNull;
    }

    public string Name { get; }
    public string? OtherName { get; }
    public Type Type { get; }

    /// <summary>The element type of a list or array.</summary>
    public Type? ItemType { get; }
    public bool IsEvent { get; }

    /// <summary>Whether the member also accepts layer names.</summary>
    public bool IsMask { get; }
    public bool CanSet { get; }

    /// <summary>Whether the member is a reference that must be set.</summary>
    public bool IsRequired { get; }

    /// <summary>
    /// Matches List&lt;&gt; itself, so a class derived from it gives null.
    /// </summary>
    public static Type? ItemTypeOf(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    public object? Get(object on) => field is not null ? field.GetValue(on) : property!.GetValue(on);

    public void Set(object on, object? value)
    {
        if (field is not null)
            field.SetValue(on, value);
        else
            setter!.Invoke(on, value);
    }

    public void Append(object on, object? item)
    {
        // Arrays cannot grow, so a copy replaces the old one: length 2 becomes 3, null becomes 1.
        if (Type.IsArray)
        {
            var old = (Array?)Get(on);
            var longer = Array.CreateInstance(ItemType!, (old?.Length ?? 0) + 1);
            old?.CopyTo(longer, 0);
            longer.SetValue(item, longer.Length - 1);
            Set(on, longer);
        }
        else
        {
            var list = (IList?)Get(on);
            // An existing list is changed in place and needs no setter; only a null one is created
            // and stored.
            if (list is null)
                Set(on, list = (IList)Activator.CreateInstance(Type)!);
            list.Add(item);
        }
    }
}
