namespace GameClient;

/// <summary>Creates background components on first use and keeps them for the whole run.</summary>
static class ServiceObject
{
    /// <summary>Adds the component to a new object that survives scene changes.</summary>
    public static T Add<T>() where T : Component => new SceneObject(typeof(T).Name + "(AUTO)") { SurvivesScenes = true }.Add<T>();
}
