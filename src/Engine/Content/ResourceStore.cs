namespace Engine;

/// <summary>Loads resources from one set of files and keeps what it has loaded.</summary>
sealed class ResourceStore(ResourceFiles files)
{
    readonly Dictionary<Type, Dictionary<string, object>> loaded = [];
    readonly Dictionary<string, TemplateNode> parsed = [];
    StyleSheet? styles;

    public ResourceFiles Files => files;
    public StyleSheet Styles => styles ??= new(files.Paths.Where(StyleSheet.IsSheet).Order(StringComparer.Ordinal)
        .Select(file => Template(Path.ChangeExtension(file, null))!.Value.Node));

    /// <summary>Returns the parsed elements of a template. Callers must copy them before changing them.</summary>
    /// <exception cref="TemplateException">The file is not well-formed XML.</exception>
    public (TemplateNode Node, string File)? Template(string path)
    {
        if (files.Find(path + ".xml") is not { } file)
            return null;
        if (!parsed.TryGetValue(file, out var node))
            parsed[file] = node = TemplateNode.Parse(files.Read(file)!, new TemplateOrigin(file));
        return (node, file);
    }

    public object? Load(string path, Type type)
    {
        if (type.IsAssignableTo(typeof(Component)) || type.IsInterface)
            return Load(path, typeof(SceneObject)) is SceneObject template ? template.Get(type) : null;

        var kind = type.IsAssignableTo(typeof(Record)) ? typeof(Record) : type;
        if (!loaded.TryGetValue(kind, out var known))
            loaded[kind] = known = new(StringComparer.OrdinalIgnoreCase);
        if (!known.TryGetValue(path, out var found) || !found.Exists())
        {
            found = kind == typeof(SceneObject) || kind == typeof(Record) ? LoadTemplate(path, known) : LoadAsset(path, kind);
            if (found.Exists())
                known[path] = found;
        }
        return type.IsInstanceOfType(found) ? found : null;
    }

    object? LoadTemplate(string path, Dictionary<string, object> known)
    {
        // The same file may be asked for by its path and by its bare name.
        if (files.Find(path + ".xml") is not { } file)
            return null;
        if (known.TryGetValue(file, out var found) && found.Exists())
            return found;
        try
        {
            return ReadTemplate(file, root => known[file] = root);
        }
        catch (TemplateException e)
        {
            known.Remove(file);
            Log.Exception(e);
            return null;
        }
    }

    /// <summary>Reads a new prototype or record.</summary>
    /// <exception cref="TemplateException">Lists all errors in the file.</exception>
    public object ReadTemplate(string file, Action<object>? begun = null)
    {
        var node = Template(Path.ChangeExtension(file, null))!.Value.Node;
        return new TemplateReader(this).Read(node.Copy(new TemplateOrigin(file)), file, begun);
    }

    object? LoadAsset(string path, Type type)
    {
        if (!Resources.Loaders.TryGetValue(type, out var loader))
            throw new ArgumentException($"Nothing loads resources of the type {type}");
        var made = loader(path, files.Read);
        if (made is Asset { Name: "" } asset)
            asset.Name = Path.GetFileNameWithoutExtension(path);
        return made;
    }

    /// <summary>Releases unreferenced resources. A resource that is still referenced remains the only instance for its path.</summary>
    public void FreeUnused()
    {
        parsed.Clear();
        var all = new List<(Dictionary<string, object> Known, string Path, WeakReference Found)>();
        foreach (var known in loaded.Values)
        {
            foreach (var (path, found) in known)
                all.Add((known, path, new WeakReference(found)));
            known.Clear();
        }
        Heap.Collect();
        foreach (var (known, path, found) in all)
            if (found.Target is { } alive)
                known[path] = alive;
    }

    public void DestroyAll()
    {
        foreach (var known in loaded.Values)
            foreach (var found in known.Values)
            {
                if (found is SceneObject template)
                    template.DestroyNow();
                else if (found is EngineObject asset)
                    asset.Destroyed = true;
            }
        loaded.Clear();
    }
}
