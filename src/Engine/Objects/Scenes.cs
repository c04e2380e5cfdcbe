namespace Engine;

/// <summary>The loaded scene and searches through everything that is active in it.</summary>
public static partial class Scenes
{
    public static string Current => throw new NotImplementedException();

    /// <summary>Old objects are destroyed, the new ones created and enabled; then this is raised; then they start.</summary>
    public static event Action<string>? Loaded;

    public static bool CanLoad(string name) => throw new NotImplementedException();

    /// <summary>Takes place before the next frame steps. An empty name gives an empty scene.</summary>
    public static void Load(string name) => throw new NotImplementedException();
    public static Loading<SceneObject> LoadInBackground(string name) => throw new NotImplementedException();

    /// <summary>Carries out an asked change of scene.</summary>
    internal static void Update() { }

    internal static void Reset() { }
}
