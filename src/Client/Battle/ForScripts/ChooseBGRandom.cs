namespace Game;

/// <summary>Shows a random background each time.</summary>
public class ChooseBGRandom : Component
{
    public Texture[] image = [];
    public RawImage BG;

    protected override void OnEnabled() => BG.Texture = image[RandomStream.Looks.Range(0, image.Length)];
}
