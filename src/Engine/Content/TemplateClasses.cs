using System.Reflection;

namespace Engine;

/// <summary>The classes that templates may name, by their own name or with the namespace.</summary>
static class TemplateClasses
{
    static readonly HashSet<Assembly> assemblies = [];
    static readonly Dictionary<string, List<Type>> byName = [];

    static TemplateClasses() => Add(typeof(TemplateClasses).Assembly);

    public static void Add(Assembly assembly)
    {
        if (!assemblies.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.Name.Contains('<') || type.IsGenericTypeDefinition || type.IsEnum || type.IsInterface)
                continue;
            Add(type.Name, type);
            if (type.FullName is { } full && full != type.Name)
                Add(full.Replace('+', '.'), type);
        }
    }

    static void Add(string name, Type type)
    {
        if (byName.TryGetValue(name, out var twins))
            twins.Add(type);
        else
            byName[name] = [type];
    }

    public static bool Has(string name) => byName.ContainsKey(name);

    /// <summary>Finds the class of this name that is a <paramref name="wanted"/>; null accepts any class.</summary>
    /// <exception cref="FormatException">No class matches, or several do.</exception>
    public static Type Find(string name, Type? wanted)
    {
        var found = byName.TryGetValue(name, out var twins) ? twins : [];
        if (wanted is not null)
            found = found.FindAll(type => !type.IsAbstract && wanted.IsAssignableFrom(type));
        return found.Count switch
        {
            1 => found[0],
            0 => throw new FormatException(wanted is null || wanted == typeof(object) ? $"There is no class {name}" : $"There is no {wanted.Name} of the name {name}"),
            _ => throw new FormatException($"{name} may mean {string.Join(" or ", found)}: write the whole name"),
        };
    }
}
