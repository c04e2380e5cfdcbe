/*
 * Takes one picture for each page of the picture book and closes that page before the next one
 * opens.
 */
namespace Desktop.Tour;

/// <summary>The pages of the developers' picture book.</summary>
sealed class Gallery : IFeature
{
    public void Walk(Guide guide)
    {
        for (var i = 0; i < GameUI.Gallery.Pages.Count; i++)
        {
            var page = i;
            guide.Screen($"Gallery{GameUI.Gallery.Pages[page]}", () => GameUI.Gallery.Open(page), GameUI.Gallery.Close);
        }
    }
}
