/*
 * Turns the XML of a template into a tree of elements that can still be edited, and merges such
 * trees. Parse builds the tree; Copy, Change and SetDefaults then lay templates and styles over
 * one another before any object is made. Code that handles an attribute removes it with Take, and
 * what remains is later treated as members of the class. Since Take and Change alter the node
 * itself, a tree that is to be used again must be copied first.
 */
using System.Xml;

namespace Engine;

/// <summary>An element of a template file as it is written, before classes and members are looked up.</summary>
sealed class TemplateNode(string name, int line, TemplateOrigin origin)
{
    static readonly XmlReaderSettings settings = new() { IgnoreComments = true, IgnoreWhitespace = true };

    public string Name { get; private set; } = name;
    public int Line { get; private set; } = line;
    public TemplateOrigin Origin { get; private set; } = origin;
    public List<TemplateAttribute> Attributes { get; } = [];
    public List<TemplateNode> Children { get; } = [];
    public string? Text { get; private set; }

    /// <summary>Elements such as <c>Class.Member</c> hold a value of the element around them.</summary>
    public bool IsMember => Name.Contains('.') && !TemplateClasses.Has(Name);

    /// <exception cref="TemplateException">The text is no well-formed XML.</exception>
    public static TemplateNode Parse(byte[] xml, TemplateOrigin origin)
    {
        using var reader = XmlReader.Create(new MemoryStream(xml), settings);
        try
        {
            reader.MoveToContent();
            return Read(reader, (IXmlLineInfo)reader, origin);
        }
        catch (XmlException e)
        {
            throw new TemplateException(origin.File, e.LineNumber, e.Message);
        }
    }

    /// <summary>
    /// Expects the reader on a start tag and leaves it on the matching end tag, or within the tag
    /// of an empty element. The caller's next reader.Read() therefore goes on to the following
    /// sibling.
    /// </summary>
    static TemplateNode Read(XmlReader reader, IXmlLineInfo place, TemplateOrigin origin)
    {
        var node = new TemplateNode(reader.Name, place.LineNumber, origin);
        // This must be asked while the reader is still on the element, because the loop below
        // moves it on to the attributes.
        var isEmpty = reader.IsEmptyElement;
        // Attributes ending in ".tv" are held back until the plain ones are set, so they win
        // wherever they are written. With size and size.tv on one element, a television gets the
        // value of size.tv as its size; elsewhere size.tv is dropped.
        List<TemplateAttribute>? television = null;
        while (reader.MoveToNextAttribute())
        {
            if (!reader.Name.EndsWith(".tv", StringComparison.Ordinal))
                node.Set(new(reader.Name, reader.Value, place.LineNumber, origin));
            else if (App.Television)
                (television ??= []).Add(new(reader.Name[..^3], reader.Value, place.LineNumber, origin));
        }
        foreach (var attribute in television ?? [])
            node.Set(attribute);
        if (isEmpty)
            return node;

        // An inner Read has consumed the child's own end tag, so the end tag that stops this loop
        // is that of this element. Text broken up by child elements is joined; without any text,
        // Text stays null.
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                node.Children.Add(Read(reader, place, origin));
            else if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
                node.Text += reader.Value;
        }
        return node;
    }

    public string? Attribute(string name)
    {
        foreach (var attribute in Attributes)
            if (attribute.Name == name)
                return attribute.Value;
        return null;
    }

    public TemplateAttribute? Take(string name) => Take(Attributes.FindIndex(attribute => attribute.Name == name));
    public TemplateAttribute? TakeRectSize() => Take(Attributes.FindIndex(attribute => attribute.IsRectSize));

    /// <summary>
    /// FindIndex gives -1 if nothing matches, which becomes null here. A found attribute leaves the
    /// list, so Fill won't report it as an unknown member.
    /// </summary>
    TemplateAttribute? Take(int index)
    {
        if (index < 0)
            return null;
        var attribute = Attributes[index];
        Attributes.RemoveAt(index);
        return attribute;
    }

    public void Set(TemplateAttribute attribute)
    {
        // TemplateAttribute.Replaces decides which earlier attributes give way; the new one goes
        // to the end of the list.
        Attributes.RemoveAll(attribute.Replaces);
        Attributes.Add(attribute);
    }

    /// <summary>Adds the attributes that are not set yet.</summary>
    public void SetDefaults(List<TemplateAttribute> defaults)
    {
        // What is set already stays, so of two styles applied in turn the first one wins. The name
        // of a style is not passed on to the element.
        foreach (var attribute in defaults)
            if (attribute.Name != "name" && !Attributes.Exists(own => own.Replaces(attribute)))
                Attributes.Add(attribute);
    }

    /// <summary>Returns a deep copy whose references resolve in another origin.</summary>
    public TemplateNode Copy(TemplateOrigin to)
    {
        // Attributes get the new origin as well as the nodes, because references are looked up
        // through the origin of the attribute.
        var copy = new TemplateNode(Name, Line, to) { Text = Text };
        foreach (var attribute in Attributes)
            copy.Attributes.Add(attribute with { Origin = to });
        foreach (var child in Children)
            copy.Children.Add(child.Copy(to));
        return copy;
    }

    /// <summary>Applies a derived template: elements with a matching name are changed and all others are added.</summary>
    public void Change(TemplateNode by)
    {
        // "Object" names no class and so keeps the present one: a Button changed by an Object
        // stays a Button, but changed by an Image it becomes an Image. A "use" stays as it is,
        // since it has yet to be expanded.
        if (Name != "use" && by.Name != "Object")
            Name = by.Name;
        (Line, Origin) = (by.Line, by.Origin);
        foreach (var attribute in by.Attributes)
            Set(attribute);
        ChangeChildren(by);
    }

    /// <summary>Changes the elements below this one that have the name of a child of <paramref name="by"/>, and adds the other children.</summary>
    public void ChangeChildren(TemplateNode by)
    {
        foreach (var child in by.Children)
        {
            // A member element replaces earlier ones of the same name as a whole. It is then added
            // by the last branch below unless it carries a name that matches.
            if (child.IsMember)
                Children.RemoveAll(own => own.Name == child.Name);
            if (child.Name == "also" && Children.Find(own => own.Name == "also") is { } also)
                also.ChangeComponents(child);
            else if (child.Attribute("name") is { } name && Named(name) is { } same)
                same.Change(child);
            else
                Children.Add(child);
        }
    }

    void ChangeComponents(TemplateNode by)
    {
        foreach (var component in by.Children)
        {
            // Components under "also" are matched by class name. One that says it replaces
            // "Shadow" first removes the Shadow, then changes a component of its own class or is
            // added.
            if (component.Attribute("replaces") is { } replaced)
            {
                Children.RemoveAll(own => own.Name == replaced);
                // The attribute has done its work and would otherwise be reported as an unknown
                // member.
                component.Take("replaces");
            }
            if (Children.Find(own => own.Name == component.Name) is { } same)
                same.Change(component);
            else
                Children.Add(component);
        }
    }

    TemplateNode? Named(string name)
    {
        // The search goes depth first in document order, so a child's descendants come before its
        // next sibling and the first match wins.
        foreach (var child in Children)
        {
            // An element without a name goes by the name of its field.
            if ((child.Attribute("name") ?? child.Attribute("field")?.Split(' ')[0]) == name)
                return child;
            if (child.Named(name) is { } found)
                return found;
        }
        return null;
    }
}
