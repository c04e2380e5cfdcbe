namespace GameUI;

/// <summary>Shows a <see cref="HeroStage"/> of its own in an image. The stage comes and goes with the view.</summary>
public class HeroStageView : Component
{
    public RawImage image;
    public string stagePath = "HeroShow/Stage";

    HeroStage? stage;

    public HeroStage Stage
    {
        get
        {
            if (!stage)
            {
                stage = HeroStage.Create<HeroStage>(stagePath);
                stage.SetTexture(HeroStage.TextureFor(image));
            }
            return stage;
        }
    }

    protected override void OnEnabled() => Stage.characterCamera.Object.Active = true;

    protected override void OnDisabled()
    {
        if (stage)
            stage.characterCamera.Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (stage)
            stage.Object.Destroy();
    }
}
