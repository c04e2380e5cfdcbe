namespace Engine;

public static partial class Scenes
{
    /// <summary>Objects without a parent, in their order.</summary>
    internal static List<Place> Roots { get; } = [];
    internal static List<Place> Templates { get; } = [];

    /// <summary>The first active component of this type, subclass or interface.</summary>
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
        var found = FindAll<object>();
        found.RemoveAll(component => !type.IsInstanceOfType(component));
        return found;
    }

    /// <summary>The first active object of this name; also by a path from a root, "Canvas/BK/Name".</summary>
    public static SceneObject? FindObject(string name) => throw new NotImplementedException();
    public static SceneObject? FindTagged(string tag) => throw new NotImplementedException();
    public static List<SceneObject> FindAllTagged(string tag) => throw new NotImplementedException();

    /// <summary>Calls a method by name on the object of this name.</summary>
    public static void Send(string objectName, string method, object? argument = null) => FindObject(objectName)?.Send(method, argument);
}
