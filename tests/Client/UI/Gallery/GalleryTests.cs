/*
 * Opens the gallery from the built content and drives it frame by frame, once by pointer input on
 * a button and once by turning to each page in code. The constructor sets static App state that
 * Gallery.Open depends on, and Dispose puts it back so that later tests do not inherit it.
 */
using GameClient;
using GameUI;

namespace Tests.Look;

/// <summary>The gallery uses every look of the style sheet, so opening its pages checks them all.</summary>
public class GalleryTests : GameTest
{
    public GalleryTests()
    {
        App.ContentFolder = BuiltContent.Folder;
        Template.AddClasses(typeof(Gallery).Assembly);
    }

    [Fact]
    public void Its_buttons_turn_the_pages()
    {
        var gallery = Gallery.Open();
        Frames(3);
        Assert.True(gallery.Object.GetBelow<GallerySample>());
        foreach (var held in (bool[])[true, false])
        {
            // A press and then a release at the same point, with frames run after each, make one
            // click.
            Input.Feed(new Vector2(1010, 1850), held);
            Frames();
        }
        Frames(2);
        Assert.False(gallery.Object.GetBelow<GallerySample>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_page_opens_and_moves(bool television)
    {
        App.Television = television;
        var gallery = Gallery.Open();
        for (var page = 0; page < Gallery.Pages.Count; page++)
        {
            gallery.Turn(page);
            Frames(3);
            // The count of widgets shows that the page was really built and not left empty.
            Assert.True(gallery.Object.GetAllBelow<Widget>().Count > 10);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
        App.Television = false;
        GC.SuppressFinalize(this);
    }
}
