namespace Engine;

/// <summary>
/// Makes deep copies of object trees. Components are made anew by their constructors and then get what a template may set;
/// references inside the tree point into the copy, all others stay.
/// </summary>
static class Copies
{
    static readonly List<EngineObject> sources = [];

    /// <summary>What a reference becomes in the copy that is being made.</summary>
    public static readonly Func<object?, object?> CounterpartOf = x => x is EngineObject { Counterpart: { } copy } ? copy : x;

    /// <summary>The copy sleeps and has no place in any tree yet.</summary>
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
