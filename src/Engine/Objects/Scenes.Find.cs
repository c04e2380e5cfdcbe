/*
 * Searches the active part of the scene tree by component type, name or tag, starting from the
 * parentless places in Roots and taking them in list order. Component and name searches check that
 * a root is active and then hand it to the lookups of SceneObject, while tag searches recurse
 * here. Nothing is cached, so each call walks the tree again.
 */
namespace Engine;

public static partial class Scenes
{
    /// <summary>Objects without a parent, in their order.</summary>
    internal static List<Place> Roots { get; } = [];

    /// <summary>The first active component of this type, subclass or interface.</summary>
    [NeverDestroyed]
    public static T? Find<T>() where T : class
    {
        foreach (var root in Roots)
            if (root.Object.ActiveInTree && root.Object.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    public static object? Find(Type type)
    {
        foreach (var root in Roots)
            if (root.Object.ActiveInTree && root.Object.GetBelow(type) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Fills one fresh list across the roots, so the order is root by root and depth first within
    /// each; without a match it is empty, not null.
    /// </summary>
    public static List<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots)
            if (root.Object.ActiveInTree)
                root.Object.GetAllBelow(found);
        return found;
    }

    public static List<object> FindAll(Type type)
    {
        // Collects every active component first and then filters by the runtime type, which keeps
        // the order but costs a full walk however rare the type is.
        var found = FindAll<object>();
        found.RemoveAll(component => !type.IsInstanceOfType(component));
        return found;
    }

    /// <summary>The first active object of this name; with slashes, by its path from a root.</summary>
    [NeverDestroyed]
    public static SceneObject? FindObject(string name)
    {
        var slash = name.IndexOf('/');
        foreach (var root in Roots)
        {
            var o = root.Object;
            if (!o.ActiveInTree)
                continue;
            // "A/B/C" needs a root named A, which then looks up "B/C" by path. Without a slash, or
            // with one at index 0, the whole string is compared as a name.
            var found = slash > 0 ? name.AsSpan(0, slash).SequenceEqual(o.Name) ? o.Child(name[(slash + 1)..]) : null
                : o.Name == name ? o : o.Below(name);
            // Child also returns hidden objects, so a match counts only if it is awake; otherwise
            // the next root is tried.
            if (found is { ActiveInTree: true })
                return found;
        }
        return null;
    }

    [NeverDestroyed]
    public static SceneObject? FindTagged(string tag)
    {
        foreach (var root in Roots)
            if (FirstTagged(root, tag) is { } found)
                return found;
        return null;
    }

    public static List<SceneObject> FindAllTagged(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var root in Roots)
            AddTagged(root, tag, found);
        return found;
    }

    static SceneObject? FirstTagged(Place place, string tag)
    {
        // Below a sleeping object nothing is awake, so its whole branch can be skipped.
        if (!place.Object.ActiveInTree)
            return null;
        if (place.Object.Tag == tag)
            return place.Object;
        foreach (var child in place.Children)
            if (FirstTagged(child, tag) is { } found)
                return found;
        return null;
    }

    static void AddTagged(Place place, string tag, List<SceneObject> into)
    {
        if (!place.Object.ActiveInTree)
            return;
        if (place.Object.Tag == tag)
            into.Add(place.Object);
        foreach (var child in place.Children)
            AddTagged(child, tag, into);
    }

    /// <summary>Calls a method by name on the object of this name.</summary>
    public static void Send(string objectName, string method, object? argument = null) => FindObject(objectName)?.Send(method, argument);
}
