/*
 * Turns through all pages of the gallery, once for each value of App.Television, and expects more
 * than ten widgets on every page after three frames.
 */
using GameClient;
using GameUI;

namespace Tests.Look;

/// <summary>The gallery uses every look of the style sheet: a page that opens proves them.</summary>
public class GalleryTests : GameTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_page_opens_and_moves(bool television)
    {
        App.ContentFolder = BuiltContent.Folder;
        App.Television = television;
        Template.AddClasses(typeof(Gallery).Assembly);

        var gallery = Gallery.Open();
        for (var page = 0; page < Gallery.Pages.Count; page++)
        {
            gallery.Turn(page);
            Frames(3);
            Assert.True(gallery.Object.GetAllBelow<Widget>().Count > 10);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        // These settings are static and would otherwise carry over into the next test.
        App.ContentFolder = "";
        App.Television = false;
        GC.SuppressFinalize(this);
    }
}
