using Game;

namespace GameUI;

/// <summary>Shows a speaker's model in an image, through the <see cref="PortraitShow"/> of the speaker's side.</summary>
public sealed class PortraitStateShow : Component
{
    readonly RenderTexture?[] protraitTexture = new RenderTexture?[2];

    /// <summary>Added to each model's own story offset and rotation.</summary>
    public Vector3 offsetPos;
    public Vector3 offsetRotate;

    /// <summary>The image of each slot; one image serves both.</summary>
    public List<RawImage> showRawImage = [];

    /// <summary>Who has a sprite named <c>speaker-</c> and his ID, such as 小钟, looks as drawn there. A server's own dialog may not have the image.</summary>
    public Image? imgDrawn;

    /// <summary>The slot that is bound when the view becomes active.</summary>
    public int Index;

    CharacterUIShow? iCharacterUIShow;
    BaseHeroData? heroData;

    protected override void OnEnabled() => Show();
    protected override void OnDisabled() => PortraitShow.Hide(Index);

    protected override void OnDestroyed()
    {
        ShowNoHero();
        foreach (var texture in protraitTexture)
            if (texture)
                texture.Release();
    }

    public void Show() => ReInit(Index);

    public void ReInit(int slot)
    {
        var image = showRawImage[Math.Min(slot, showRawImage.Count - 1)];
        var texture = protraitTexture[slot];
        if (!texture)
            texture = protraitTexture[slot] = HeroStage.TextureFor(image);
        image.Texture = texture;
        var rig = PortraitShow.Of(slot);
        rig.SetTexture(texture);
        rig.Show();
    }

    public void ShowSingleHero(BaseHeroData data, Vector3 cameraPos, int slot)
    {
        heroData = data;
        ShowHero(cameraPos, slot);
    }

    public void ShowHero(Vector3 cameraPos, int slot)
    {
        var rig = PortraitShow.Of(slot);
        rig.SetPortraitPos(Vector3.Zero);
        if (!Object.Active || heroData == null)
            return;
        if (imgDrawn && Sprite.Find($"speaker-{heroData.ID}") is var drawing && drawing)
        {
            ShowNoHero();
            imgDrawn.Sprite = drawing;
            imgDrawn.UseSpriteSize();
            imgDrawn.Object.Active = true;
            return;
        }
        ReInit(slot);
        SetImagesShown(true);
        iCharacterUIShow = rig.ShowModel(heroData.Prefab);
        if (!iCharacterUIShow)
        {
            Log.Error($"*****{heroData.Prefab} is null !*****");
            return;
        }
        iCharacterUIShow.Place.LocalAngles = iCharacterUIShow.storyRotate + offsetRotate;
        iCharacterUIShow.Place.LocalPosition = iCharacterUIShow.storyOffset + offsetPos;
        rig.SetCameraPos(cameraPos);
    }

    /// <summary>Also hides the images, because the shared rig may still hold the speaker of another dialog.</summary>
    public void ShowNoHero()
    {
        SetImagesShown(false);
        if (iCharacterUIShow)
            iCharacterUIShow.Object.Destroy();
        iCharacterUIShow = null;
    }

    void SetImagesShown(bool shown)
    {
        showRawImage.ForEach(image => image.Active = shown);
        if (imgDrawn)
            imgDrawn.Object.Active = false;
    }
}
