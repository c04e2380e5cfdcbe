namespace Engine;

/// <summary>
/// Deep-copies object trees. Components are constructed anew and receive the members that templates can set. References into the tree
/// are remapped to the copy; others are kept.
/// </summary>
static class Copies
{
    static readonly List<EngineObject> sources = [];

    /// <summary>Maps a reference to its counterpart in the current copy.</summary>
    public static readonly Func<object?, object?> CounterpartOf = x => x is EngineObject { Counterpart: { } copy } ? copy : x;

    /// <summary>The copy is asleep and not yet attached to any tree.</summary>
    public static SceneObject Of(SceneObject source)
    {
        try
        {
            var copy = Build(source);
            foreach (var one in sources)
                if (one is Component component and not Place)
                    component.Kind.Copy(component, one.Counterpart!);
            return copy;
        }
        finally
        {
            foreach (var one in sources)
                one.Counterpart = null;
            sources.Clear();
        }
    }

    static SceneObject Build(SceneObject source)
    {
        var copy = source.NewLike();
        Pair(source, copy);
        foreach (var component in source.All)
        {
            if (component is Place place)
            {
                copy.Place.CopyFrom(place);
                Pair(place, copy.Place);
                continue;
            }
            var twin = component.Kind.Make(copy);
            copy.All.Add(twin);
            twin.Active = component.Active;
            Pair(component, twin);
        }
        foreach (var child in source.Place.Children)
            copy.Place.Attach(Build(child.Object).Place);
        return copy;
    }

    static void Pair(EngineObject source, EngineObject copy)
    {
        source.Counterpart = copy;
        sources.Add(source);
    }
}
