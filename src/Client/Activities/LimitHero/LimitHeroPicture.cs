namespace GameUI;

/// <summary>The activity's picture, with a mark that stays until it has arrived.</summary>
public sealed class LimitHeroPicture : Component
{
    public SceneObject goLoading;
    public RawImage rawImage;

    protected override void OnStarted()
    {
        goLoading.Active = true;
        if (Client.LimitHero.LimitHeroInfo is { } activity)
            rawImage.Download(activity.Pic, () => true, () => goLoading.Active = false);
    }
}
