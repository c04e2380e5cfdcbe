namespace GameUI;

/// <summary>The root of the city's scenery.</summary>
public sealed class BackgroundRoot : Singleton<BackgroundRoot>
{
    public SceneObject? all;

    /// <summary>The rigs that draw the left and the right speaker of a talk.</summary>
    public PortraitShow[] portraitShow => [PortraitShow.Of(0), PortraitShow.Of(1)];
    public SceneObject? celebrateEffect;

    public void ShowCelebrateEffect(bool isShow)
    {
        if (celebrateEffect)
            celebrateEffect.Active = isShow;
    }
}
