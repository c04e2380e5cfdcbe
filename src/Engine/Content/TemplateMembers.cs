/*
 * Reflects over a class once and keeps the public fields and properties that a template can fill,
 * by name and in a fixed order. Of hands out the cached table of a type. The reader then uses Find
 * to turn an attribute's name into a member, Order to sort the values, and Required to look for
 * members left empty.
 */
using System.Reflection;

namespace Engine;

/// <summary>The cached members that templates may set on a class.</summary>
sealed class TemplateMembers
{
    static readonly Dictionary<Type, TemplateMembers> known = [];
    readonly Dictionary<string, TemplateMember> byName = [];
    readonly Dictionary<string, TemplateMember> inAnyCase = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<TemplateMember, int> order = [];

    TemplateMembers(Type type)
    {
        // The stack reverses the walk from derived to base class. Base members so get the lower
        // order numbers, and a member that a derived class declares again takes over the name.
        var classes = new Stack<Type>();
        for (var t = type; t is not null && t != typeof(object) && t != typeof(ValueType); t = t.BaseType)
            classes.Push(t);
        foreach (var t in classes)
            foreach (var member in t.GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            {
                if (member is not FieldInfo && member is not PropertyInfo { GetMethod: not null } || member is PropertyInfo p && p.GetIndexParameters().Length > 0)
                    continue;
                var found = new TemplateMember(member);
                // A member that can't be set still counts if it is an event or a list, because
                // those are filled in place.
                if (!found.CanSet && !found.IsEvent && found.ItemType is null)
                    continue;
                order[found] = order.Count;
                Add(found.Name, found);
                if (found.OtherName is { } other)
                    Add(other, found);
            }
        // A member with a second name stands in byName twice, hence Distinct.
        Required = [.. byName.Values.Where(member => member.IsRequired).Distinct()];
    }

    void Add(string name, TemplateMember member)
    {
        byName[name] = member;
        inAnyCase[name] = member;
    }

    public TemplateMember[] Required { get; }

    public static TemplateMembers Of(Type type)
    {
        if (!known.TryGetValue(type, out var members))
            known[type] = members = new(type);
        return members;
    }

    /// <summary>
    /// The exact spelling wins, so members that differ only in case stay apart. Any other spelling
    /// gets the one added last.
    /// </summary>
    public TemplateMember? Find(string name) => byName.GetValueOrDefault(name) ?? inAnyCase.GetValueOrDefault(name);

    /// <summary>Values are set in the order of declaration, so that a slider knows its range before its value.</summary>
    public int Order(TemplateMember member) => order[member];
}
