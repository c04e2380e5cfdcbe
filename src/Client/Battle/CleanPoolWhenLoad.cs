namespace Game;

/// <summary>Empties the pool on its object whenever another scene was loaded.</summary>
public class CleanPoolWhenLoad : Component
{
    QarnUtility.Pool pool;

    protected override void OnCreated()
    {
        pool = Object.Get<QarnUtility.Pool>()!;
        Scenes.Loaded += Clean;
    }

    /// <summary>Instances attached to the interface would otherwise outlive the scene.</summary>
    protected override void OnDestroyed()
    {
        Scenes.Loaded -= Clean;
        pool.Clean(true);
    }

    void Clean(string scene) => pool.Clean(true);
}
