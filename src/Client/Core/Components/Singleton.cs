namespace GameClient;

/// <summary>A component of which a scene has only one.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    static T? _instance;

    /// <summary>The instance created last. It is null when the scene has none; test with <c>if (Ins)</c>.</summary>
    public static T Ins => _instance!;

    protected override void OnCreated() => _instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_instance, this))
            _instance = null;
    }
}
