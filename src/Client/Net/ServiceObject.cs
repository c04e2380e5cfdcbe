namespace GameClient;

/// <summary>For components that work in the background of the whole run and are made when first asked for.</summary>
static class ServiceObject
{
    /// <summary>Adds the component to a new object that survives scene changes.</summary>
    public static T Add<T>() where T : Component => new SceneObject(typeof(T).Name + "(AUTO)") { SurvivesScenes = true }.Add<T>();
}
