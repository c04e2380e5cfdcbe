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

    protected override void OnDestroyed() => Scenes.Loaded -= Clean;

    void Clean(string scene) => pool.Clean(true);
}
