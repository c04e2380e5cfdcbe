namespace GameUI;

/// <summary>
/// Shows the city as it was when something covered it: a dialog lets it shine through, and nothing behind has to move or be
/// drawn piece by piece.
/// </summary>
public sealed class CityPicture : RawImage
{
    RenderTexture? picture;

    public Camera Camera { get; set; }

    protected override void OnEnabled()
    {
        if (!Window.IsOpen)
            return;
        // The city was last drawn without this picture, and still stands as it did then.
        if (!picture)
            picture = new(App.Width, App.Height);
        Camera.Target = picture;
        Camera.Draw();
        Camera.Target = null;
        Texture = picture;
    }
}
