namespace Engine;

/// <summary>The loaded scene and searches through everything that is active in it.</summary>
public static partial class Scenes
{
    static readonly List<(string Name, Loading<SceneObject> Loading)> asked = [];

    public static string Current { get; private set; } = "";

    /// <summary>Raised after the new scene's objects are created and enabled, but before they start.</summary>
    public static event Action<string>? Loaded;

    /// <summary>Whether the built-in store or an open pack has a scene of this name.</summary>
    public static bool CanLoad(string name) => name == "" || ResourcePack.WithScene(name) is not null;

    /// <summary>Takes place before the next frame steps. An empty name gives an empty scene.</summary>
    public static void Load(string name) => LoadInBackground(name);

    /// <summary>The result is the scene's root object, or null if the scene is empty or cannot be loaded.</summary>
    public static Loading<SceneObject> LoadInBackground(string name)
    {
        var loading = new Loading<SceneObject>();
        asked.Add((name, loading));
        return loading;
    }

    /// <summary>Switches the loaded scene off at once, with all calls that it still awaits, for a caller whose next scene takes a few frames to come.</summary>
    public static void Halt()
    {
        while (Roots.Find(root => root.Object is { SurvivesScenes: false, Active: true }) is { } old)
        {
            FreeSurvivors(old);
            old.Object.Active = false;
            DelayedCall.CancelBelow(old);
        }
    }

    /// <summary>Carries out the pending scene changes.</summary>
    internal static void Update()
    {
        for (var left = asked.Count; left > 0; left--)
        {
            var (name, loading) = asked[0];
            asked.RemoveAt(0);
            loading.Finish(Change(name));
        }
    }

    static SceneObject? Change(string name)
    {
        // If the new scene has errors, the old one stays loaded.
        var template = name == "" ? null : ResourcePack.WithScene(name)?.Load(ResourcePack.SceneFolder + name, typeof(SceneObject)) as SceneObject;
        if (name != "" && !template)
        {
            Log.Error($"The scene {name} can't be loaded");
            return null;
        }

        while (Roots.Find(root => !root.Object.SurvivesScenes) is { } old)
        {
            FreeSurvivors(old);
            old.Object.DestroyNow();
        }
        EffectChain.Release();
        Heap.Tidy();
        Current = name;
        Time.SinceScene = 0;
        GameLoop.AlignPhysics();
        var scene = template ? template.Clone() : null;
        GameLoop.Run(Loaded, name);
        return scene;
    }

    /// <summary>Detaches the surviving objects from a branch that is about to be destroyed.</summary>
    static void FreeSurvivors(Place branch)
    {
        for (var i = branch.ChildCount - 1; i >= 0; i--)
        {
            var child = branch.Child(i);
            if (child.Object.SurvivesScenes)
                child.SetParent(null);
            else
                FreeSurvivors(child);
        }
    }

    internal static void Reset()
    {
        asked.Clear();
        Current = "";
        Loaded = null;
    }
}
