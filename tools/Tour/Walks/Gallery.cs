namespace Tour;

/// <summary>Walks the pages of the developers' gallery.</summary>
sealed class Gallery : IFeature
{
    /// <summary>The gallery's camera would also see the idle fight of a signed-in player.</summary>
    public string? Account => null;

    public void Walk(Guide guide)
    {
        for (var i = 0; i < GameUI.Gallery.Pages.Count; i++)
        {
            var page = i;
            guide.Screen($"Gallery{GameUI.Gallery.Pages[page]}", () => GameUI.Gallery.Open(page), GameUI.Gallery.Close);
        }
    }
}
