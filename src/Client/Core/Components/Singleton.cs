namespace GameClient;

/// <summary>A component of which a scene has only one.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>The one created last, or null when the scene has none.</summary>
    [NeverDestroyed]
    public static T? instance { get => field ? field : null; private set; }

    /// <summary>The same, for code that can count on it. Elsewhere test with <c>if (Ins)</c>.</summary>
    public static T Ins => instance!;

    protected override void OnCreated() => instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
