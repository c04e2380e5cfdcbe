/*
 * Gives objects and records their values from attributes and member elements. Fill pairs each with
 * a member and sorts them; Set then reads the value, through Convert for text or ReadElement for
 * an element, and stores it. The two call each other and Fill again, so lists and records can be
 * nested to any depth. Failures are collected per value, so one reading reports as many as
 * possible.
 */
using System.Collections;

namespace Engine;

partial class TemplateReader
{
    /// <summary>
    /// Images with a position but no size. Build enters them, and Fill sizes them once their sprite
    /// is known.
    /// </summary>
    readonly List<Image> sizedBySprite = [];

    /// <summary>Applies the remaining attributes and member elements in the order in which the class declares them.</summary>
    void Fill(TemplateNode node, object target)
    {
        var members = TemplateMembers.Of(target.GetType());
        List<(TemplateMember Member, TemplateAttribute Value, TemplateNode? Element)> values = [];
        foreach (var attribute in node.Attributes)
            Add(attribute.Name, attribute, null);
        // "Button.Label" fills the member Label. Children that are not members are left to Build.
        foreach (var child in node.Children)
            if (child.IsMember)
                Add(child.Name[(child.Name.LastIndexOf('.') + 1)..], new(child.Name, child.Text ?? "", child.Line, child.Origin), child);
        if (values.Count > 1)
            values.Sort((a, b) => members.Order(a.Member) - members.Order(b.Member));
        foreach (var (member, value, element) in values)
        {
            // A failed value is noted and the next one still gets its turn. A FormatException has
            // a message meant for the template's writer; others also need their type and the
            // member.
            try
            {
                Set(target, member, value, element);
            }
            catch (TemplateException e)
            {
                mistakes.Add(e);
            }
            catch (Exception e)
            {
                mistakes.Add(value.Mistake(e is FormatException ? e.Message : $"{e.GetType().Name} in {member.Name}: {e.Message}"));
            }
        }
        // This comes after the loop because the sprite is one of the values set there.
        if (target is Image image && image.Sprite && sizedBySprite.Contains(image))
            image.UseSpriteSize();

        void Add(string name, TemplateAttribute value, TemplateNode? element)
        {
            // A bare SceneObject has no members to fill here: what Build and TemplatePlacing left
            // on its node is a mistake.
            if (target is not SceneObject && members.Find(name) is { } member)
            {
                // A derived template may call the member by another of its names.
                values.RemoveAll(earlier => earlier.Member == member && !member.IsEvent);
                values.Add((member, value, element));
            }
            else
                mistakes.Add(value.Mistake($"{node.Name} has no {name}"));
        }
    }

    void Set(object target, TemplateMember member, TemplateAttribute value, TemplateNode? element)
    {
        if (member.IsEvent)
        {
            AddCalls(target, member, value);
            return;
        }
        // A mask may be written as a number or as layer names; text that isn't a number is taken
        // for names.
        var read = element is not null ? ReadElement(element, member.Type)
            : member.IsMask && !int.TryParse(value.Value, out _) ? Layers.Mask(value.Words)
            : Convert(value, member.Type);
        // A list that can't be assigned keeps its instance, and the items read take the place of
        // the old ones.
        if (member.CanSet)
            member.Set(target, read);
        else if (member.Get(target) is IList list)
        {
            list.Clear();
            foreach (var item in (IList)read!)
                list.Add(item);
        }
    }

    /// <summary>
    /// Lists come first, as each item is converted by a call of this method with the item's type.
    /// References to engine objects or interfaces are looked up, and the rest is parsed.
    /// </summary>
    object? Convert(TemplateAttribute value, Type type)
    {
        if (TemplateMember.ItemTypeOf(type) is { } itemType)
            return ListOf(type, itemType, Array.ConvertAll(TemplateValues.Items(value.Value, itemType), item => Convert(value with { Value = item }, itemType)));
        if (type.IsAssignableTo(typeof(EngineObject)) || type.IsInterface)
            return FindReference(value, type);
        return TemplateValues.Parse(value.Value, type, styles) ?? throw new FormatException($"A {type.Name} is written as an element of its own");
    }

    /// <summary>An element holds a value as text, a list of items, or the members of a record.</summary>
    object? ReadElement(TemplateNode element, Type type)
    {
        if (element.Text is { } text)
        {
            var value = Convert(new(element.Name, text.Trim(), element.Line, element.Origin), type);
            // Attributes next to the text set members of the value that was just read from it.
            if (value is not null && element.Attributes.Count > 0)
                Fill(element, value);
            return value;
        }
        if (TemplateMember.ItemTypeOf(type) is { } itemType)
            return ListOf(type, itemType, [.. element.Children.Select(item => ReadItem(item, itemType))]);
        // A single child without attributes around it is the value itself, and its name chooses
        // the class. Otherwise the element lists members of the expected type.
        return element is { Attributes.Count: 0, Children: [{ IsMember: false } only] } ? ReadItem(only, type) : ReadRecord(element, type);
    }

    /// <summary>
    /// "Item" stands for the expected type itself and may hold text; any other name is that of a
    /// class.
    /// </summary>
    object? ReadItem(TemplateNode item, Type type) =>
        item.Name == "Item" ? ReadElement(item, type) : ReadRecord(item, FindClass(item, type));

    object ReadRecord(TemplateNode node, Type type)
    {
        var record = Make(node, type);
        Fill(node, record);
        return record;
    }

    object Make(TemplateNode node, Type type)
    {
        try
        {
            var record = Activator.CreateInstance(type)!;
            // This brings nested records to CheckRequired and OnRead. Read fills parts from the
            // last index down, so a record appended meanwhile isn't filled a second time.
            parts.Add((node, record));
            RecordCopier.Add(type);
            return record;
        }
        catch (MissingMethodException)
        {
            // Activator throws this for a class that is abstract or has no public constructor
            // without parameters.
            throw Mistake(node, $"{type.Name} can't be written in a template");
        }
    }

    static IList ListOf(Type type, Type itemType, object?[] items)
    {
        // A typed array is needed because the object array can't be assigned to the member;
        // copying also unboxes the items.
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType, items.Length);
            items.CopyTo(array, 0);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }

    /// <summary>"#Name" is an object of the same template; anything else is a resource.</summary>
    object? FindReference(TemplateAttribute value, Type type)
    {
        var text = value.Value;
        // Empty text clears the reference and is no mistake.
        if (text == "")
            return null;
        // The reader's own store goes before the general resources.
        if (text[0] != '#')
            return store.Load(text, type) ?? Resources.Load(text, type) ?? throw new FormatException($"There is no {type.Name} {text}");
        // The names are those of the attribute's origin, so an included template sees its own
        // objects. They are complete once the whole tree is built, which is why values wait for
        // the second pass.
        if (!value.Origin.Names.TryGetValue(text[1..], out var o))
            throw new FormatException($"There is no object {text} in this template");
        if (o is null)
            throw new FormatException($"Several objects have the name {text}");
        return PartOf(o, null, type) ?? throw new FormatException($"{text} has no {type.Name}");
    }
}
