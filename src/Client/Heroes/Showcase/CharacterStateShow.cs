namespace GameUI;

/// <summary>The image that shows the <see cref="CharacterShow"/> stage. The stage draws only while the image is shown.</summary>
public class CharacterStateShow : Component
{
    public RawImage showRawImage;

    RenderTexture? characterTexture;

    protected override void OnEnabled()
    {
        if (!characterTexture)
            characterTexture = HeroStage.TextureFor(showRawImage);
        CharacterShow.Shared.SetTexture(characterTexture);
        CharacterShow.Shared.Show();
    }

    protected override void OnDisabled()
    {
        if (CharacterShow.Instance && CharacterShow.Instance.characterCamera.Target == characterTexture)
            CharacterShow.Instance.Hide();
    }
}
