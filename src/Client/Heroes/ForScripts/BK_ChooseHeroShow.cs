namespace GameUI;

/// <summary>A plain stage for one hero, for scripts.</summary>
public class BK_ChooseHeroShow : Singleton<BK_ChooseHeroShow>
{
    const float HeroScale = 1.5f;

    public Place altarHeroPos;
    public SceneObject bk;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Active = false;
    }

    /// <param name="onDone">Never called: this stage has no reveal.</param>
    public void ShowHero(SceneObject go, Action? onDone)
    {
        go.Place.SetParent(altarHeroPos, keepWorld: false);
        go.Place.LocalPosition = Vector3.Zero;
        go.Place.LocalRotation = Quaternion.Identity;
        go.Place.LocalScale = Vector3.One * HeroScale;
        bk.Active = Object.Active = true;
    }

    public void CloseShow()
    {
        altarHeroPos.Object.DestroyChildren();
        bk.Active = Object.Active = false;
    }
}
