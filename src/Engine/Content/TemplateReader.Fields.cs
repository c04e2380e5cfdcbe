/*
 * Connects objects to the fields that refer to them and later checks that no required field is
 * empty. Bind runs while the tree is built, when the ancestors and their components exist but have
 * no values yet. FindField climbs from the object to the root, and PartOf picks what the field's
 * type asks for. Problems go into the shared list of mistakes, so reading continues.
 */
namespace Engine;

partial class TemplateReader
{
    /// <summary>
    /// The single fields that Bind has filled, so that a second object claiming one is reported
    /// instead of replacing the first. Lists are not entered, since they take several objects.
    /// </summary>
    readonly HashSet<(object On, TemplateMember Member)> bound = [];

    /// <summary>
    /// Assigns the object or its component to the named fields, on the object itself or on the nearest ancestor that has them.
    /// </summary>
    void Bind(TemplateAttribute field, SceneObject o, object? component)
    {
        foreach (var name in field.Words)
        {
            // No member but a holder means that the name was found with a type that doesn't fit;
            // no holder means that the name wasn't found at all.
            if (FindField(name, o, component, out var holder, out var part) is not { } member)
                mistakes.Add(field.Mistake(holder is null ? $"Nothing above has a public field {name}" : $"The field {name} of {holder.GetType().Name} takes no {component?.GetType().Name ?? "Object"}"));
            else if (member.ItemType is not null)
                member.Append(holder!, part);
            else if (bound.Add((holder!, member)))
                member.Set(holder!, part);
            else
                mistakes.Add(field.Mistake($"The field {name} of {holder!.GetType().Name} is filled already"));
        }
    }

    static TemplateMember? FindField(string name, SceneObject o, object? component, out object? holder, out object? part)
    {
        holder = null;
        part = null;
        for (var place = o.Place; place; place = place.Parent)
            foreach (var candidate in place.Object.Components)
            {
                // A component isn't a candidate for its own field attribute, though others on the
                // same object are.
                if (ReferenceEquals(candidate, component) || TemplateMembers.Of(candidate.GetType()).Find(name) is not { IsEvent: false } member)
                    continue;
                // If the type doesn't fit, the climb goes on to a farther ancestor. The holder is
                // kept for the error message.
                holder = candidate;
                // For a list the type of its items decides, because one object is appended at a
                // time.
                part = PartOf(o, component, member.ItemType ?? member.Type);
                if (part is not null)
                    return member;
            }
        return null;
    }

    /// <summary>Returns the object or the component of it that fits a reference of this type.</summary>
    static object? PartOf(SceneObject o, object? component, Type type) =>
        type == typeof(SceneObject) || type == typeof(EngineObject) ? o
        : !type.IsAssignableTo(typeof(Component)) && !type.IsInterface ? null
        : type.IsInstanceOfType(component) ? component : o.Get(type);

    void CheckRequired(TemplateNode node, object target)
    {
        // This relies on binding and filling being finished, because either may supply the member.
        foreach (var member in TemplateMembers.Of(target.GetType()).Required)
            if (!member.Get(target).Exists())
                mistakes.Add(Mistake(node, $"{target.GetType().Name}.{member.Name} is not filled; where it may be absent, the field's type says so with \"?\""));
    }
}
