namespace GameUI;

/// <summary>The root of the city's scenery.</summary>
public sealed class BackgroundRoot : Component
{
    public static BackgroundRoot? instance { get; private set; }

    public SceneObject? all;

    /// <summary>Where screens put portraits before the scenery.</summary>
    public SceneObject[] portraitShow = [];
    public SceneObject? celebrateEffect;

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    public void ShowCelebrateEffect(bool isShow)
    {
        if (celebrateEffect)
            celebrateEffect.Active = isShow;
    }
}
