/*
 * Controls the reading of a template, from merging its sources to the finished object or record.
 * Start and Open resolve base templates, Expand resolves includes, looks and styles, and Build
 * makes the objects while noting each node with its target in parts. The later passes work through
 * parts, and all methods report to mistakes. Read doesn't clear these lists, so each template
 * needs a reader of its own.
 */
namespace Engine;

/// <summary>
/// Reads one template in three passes. It builds the tree and binds fields; sets values, children first so that a button has its label
/// before its text; and checks the required references.
/// </summary>
sealed partial class TemplateReader(ResourceStore store)
{
    /// <summary>An object with one of these components needs a rectangle.</summary>
    static readonly Type[] ofScreen =
    [
        typeof(Widget), typeof(Control), typeof(Canvas), typeof(LayoutGroup), typeof(LayoutSize), typeof(FitContent), typeof(ScrollView), typeof(ClipArea), typeof(Group),
    ];

    readonly StyleSheet styles = Resources.Store.Styles;
    /// <summary>
    /// Parents stand before their children and an object's main component before its others;
    /// filling backwards therefore reaches children first.
    /// </summary>
    readonly List<(TemplateNode Node, object Target)> parts = [];
    readonly List<TemplateException> mistakes = [];

    /// <summary>
    /// Returns a prototype or a record. <paramref name="begun"/> receives it before it is complete, so that templates can refer to
    /// each other.
    /// </summary>
    /// <exception cref="TemplateException">Lists all errors in the file.</exception>
    public object Read(TemplateNode root, string file, Action<object>? begun = null)
    {
        root = Start(root, file);
        object? read;
        if (root.Name is not ("Object" or "use") && FindClass(root, typeof(EngineObject)) is var type && type.IsAssignableTo(typeof(Record)))
        {
            // Start has made sure that there is a name. It is taken off here so that Fill doesn't
            // set it again.
            read = Make(root, type);
            ((Record)read).Name = root.Take("name")!.Value.Value;
            begun?.Invoke(read);
            Fill(root, read);
        }
        else
        {
            read = Build(root, null, begun);
            for (var i = parts.Count - 1; i >= 0; i--)
                Fill(parts[i].Node, parts[i].Target);
        }
        // After a mistake, empty fields may merely be its consequence, so they are checked only if
        // all went well so far.
        if (mistakes.Count == 0)
            foreach (var (node, target) in parts)
                CheckRequired(node, target);
        if (mistakes.Count > 0)
            throw new TemplateException(mistakes);
        // Records are told last, when every value is set and checked.
        foreach (var (_, target) in parts)
            (target as Record)?.OnRead();
        // Build returns null just after noting a mistake, and then the throw above has ended the
        // method.
        return read!;
    }

    /// <summary>Merges a template with its base template.</summary>
    TemplateNode Start(TemplateNode root, string file)
    {
        // The file Shop/SellButton.xml gives the name SellButton.
        if (root.Attribute("name") is null)
            root.Set(new("name", Path.GetFileNameWithoutExtension(file), root.Line, root.Origin));
        if (root.Take("from") is not { } from)
            return root;
        // The base template shares the names of the derived one, so references work between the
        // elements of both. Open calls Start in turn, which resolves the base's own base.
        var start = Open(from, root.Origin.Names);
        start.Change(root);
        return start;
    }

    /// <summary>Returns a copy of another template's elements.</summary>
    TemplateNode Open(TemplateAttribute path, Dictionary<string, SceneObject?>? names = null)
    {
        // Every base or include is one level deeper than the element that names it, so a template
        // that leads back to itself ends here instead of recursing forever.
        if (path.Origin.Depth > 50)
            throw path.Mistake($"{path.Value} is made of itself");
        var (node, file) = store.Template(path.Value) ?? Resources.Store.Template(path.Value) ?? throw path.Mistake($"There is no template {path.Value}");
        // Copying protects the stored template from the changes made while reading. Without given
        // names the copy gets a scope of its own, as includes need.
        return Start(node.Copy(new TemplateOrigin(file, names, path.Origin.Depth + 1)), file);
    }

    SceneObject? Build(TemplateNode node, SceneObject? parent, Action<object>? begun = null)
    {
        // A mistake costs the element at fault and what is below it; its siblings are still built,
        // so their mistakes are found too.
        try
        {
            node = Expand(node, out var type);
            if (node.Text is not null)
                throw Mistake(node, $"{node.Name} holds text; values stand in attributes");
            var field = node.Take("field");
            var named = node.Take("name");
            var name = named?.Value ?? field?.Words[0] ?? node.Name;
            // A name taken from the field can be referred to like a written one, but the class
            // name, used as a last resort, is not registered.
            named ??= field;
            var o = parent ? new SceneObject(name, parent.Place) : SceneObject.NewTemplate(name, NeedsRectangle(node, type));
            // The scope is that of the attribute: an include named from outside is known outside.
            // A second object of the same name turns the entry into null, which FindReference
            // reports as ambiguous.
            if (named is { Origin.Names: var names } && !names.TryAdd(name, o))
                names[name] = null;
            // The callback comes before the children, since one of them may already refer to this
            // template.
            begun?.Invoke(o);
            var hasNoSize = TemplatePlacing.Apply(node, o);

            var main = type is null ? null : o.Add(type);
            if (hasNoSize && main is Image image)
                sizedBySprite.Add(image);
            parts.Add((node, (object?)main ?? o));
            // All components are added before any is bound, so that a field may belong to another
            // component of the same object.
            var others = AddOthers(node, o);
            if (field is { } own)
                Bind(own, o, main);
            foreach (var (other, component) in others)
                if (other.Take("field") is { } its)
                    Bind(its, o, component);
            foreach (var child in node.Children)
                if (child.Name != "also" && !child.IsMember)
                    Build(child, o);
            return o;
        }
        catch (TemplateException e)
        {
            mistakes.Add(e);
            return null;
        }
    }

    List<(TemplateNode Node, object Component)> AddOthers(TemplateNode node, SceneObject o)
    {
        List<(TemplateNode, object)> others = [];
        foreach (var also in node.Children)
        {
            if (also.Name != "also")
                continue;
            foreach (var other in also.Children)
            {
                var type = FindClass(other, typeof(Component));
                // Expand isn't run for these components, so their styles are applied here.
                ApplyStyle(other, type);
                others.Add((other, o.Add(type)));
            }
        }
        parts.AddRange(others);
        return others;
    }

    /// <summary>Expands the included template, looks and styles that the element names.</summary>
    TemplateNode Expand(TemplateNode node, out Type? type)
    {
        // The root of an included template can itself be a "use", hence the loop. Attributes on
        // the "use" override those of the included root and keep their origin, so their references
        // resolve outside.
        while (node.Name == "use")
        {
            var used = Open(node.Take("path") ?? throw Mistake(node, "use needs a path"));
            foreach (var attribute in node.Attributes)
                used.Set(attribute);
            used.ChangeChildren(node);
            node = used;
        }
        type = node.Name == "Object" ? null : FindClass(node, typeof(Component));
        // The entry becomes the base and the element is laid over it. The element's own look is
        // gone by then, so the next round finds the entry's look, if any. The count stops looks
        // that refer to each other in a circle.
        for (var looks = 0; node.Take("look") is { } look; looks++)
        {
            if (looks > 50 || styles.Find(type, look.Value) is not { } entry)
                throw look.Mistake($"The style sheet has no {node.Name} of the name {look.Value}");
            var start = entry.Copy(new TemplateOrigin(entry.Origin.File));
            // The name belongs to the style sheet's entry and must not become the object's.
            start.Take("name");
            start.Change(node);
            node = start;
        }
        ApplyStyle(node, type);
        return node;
    }

    /// <summary>Names that are not in the style sheet go to the component's own style, such as "bold" for texts.</summary>
    void ApplyStyle(TemplateNode node, Type? type)
    {
        // A style may refer to another style.
        while (node.Take("style") is { } style)
        {
            var own = "";
            foreach (var word in style.Words)
            {
                if (styles.Find(type, word) is { } entry)
                    node.SetDefaults(entry.Attributes);
                else
                    own += $"{word} ";
            }
            // The entries may have brought a style attribute of their own, which the next round
            // takes.
            if (own == "")
                continue;
            if (type is null || TemplateMembers.Of(type).Find("style") is null)
                throw style.Mistake($"The style sheet has no {node.Name} of the name {own.Trim()}");
            node.Set(style with { Value = own.Trim() });
            // Another round would take the style just set, so the loop must end here.
            return;
        }
    }

    /// <summary>An element needs a rectangle if it or one of its descendants is a UI element.</summary>
    bool NeedsRectangle(TemplateNode node, Type? type) =>
        Array.Exists(ofScreen, needs => needs.IsAssignableFrom(type))
        || node.Attributes.Exists(attribute => attribute.Name is "area" or "pivot" or "look")
        || node.Children.Exists(child => child.Name is not "Canvas" and not "also" && !child.IsMember && NeedsRectangle(child));

    bool NeedsRectangle(TemplateNode node)
    {
        // A missing path or template counts as no rectangle here; Build reports it when it reaches
        // the element.
        if (node.Name == "use")
            return node.Attribute("path") is { } path && (store.Template(path) ?? Resources.Store.Template(path)) is { Node: var used } && NeedsRectangle(used);
        // An unknown class is passed over as null for the same reason.
        return NeedsRectangle(node, node.Name != "Object" && TemplateClasses.Has(node.Name) ? FindClass(node, typeof(Component)) : null);
    }

    static Type FindClass(TemplateNode node, Type wanted)
    {
        // The class lookup knows no position, so its error gets the file and line of the node
        // here.
        try
        {
            return TemplateClasses.Find(node.Name, wanted);
        }
        catch (FormatException e)
        {
            throw Mistake(node, e.Message);
        }
    }

    static TemplateException Mistake(TemplateNode node, string text) => new(node.Origin.File, node.Line, text);
}
