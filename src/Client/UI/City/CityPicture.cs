namespace GameUI;

/// <summary>A snapshot of the city, taken when something covers it. It shows through dialogs, so the city itself need not be drawn.</summary>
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
            picture = new(App.Width, App.Height, hasDepth: false);
        Camera.Target = picture;
        Camera.Draw();
        Camera.Target = null;
        Texture = picture;
    }
}
