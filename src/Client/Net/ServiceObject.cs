namespace GameClient;

/// <summary>For components that work in the background of the whole run and are made when first asked for.</summary>
static class ServiceObject
{
    /// <summary>On an object of its own that no change of scene removes.</summary>
    public static T Add<T>() where T : Component => new SceneObject(typeof(T).Name + "(AUTO)") { SurvivesScenes = true }.Add<T>();
}
