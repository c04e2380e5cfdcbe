/*
 * Checks that Contrast.Run judges a text by its surroundings: the ground, its outline, a veil over
 * it and colours within the text. It needs a window, which the constructor opens hidden and
 * Dispose closes; xUnit makes a new instance for each row, so no row inherits the window of
 * another.
 */
using Tour;
using GameUI;

namespace Tests.Tour;

/// <summary>
/// Test classes of one collection don't run at the same time, so they can't disturb each other's
/// window.
/// </summary>
[Collection("window")]
public class ContrastTests : ClientTest
{
    public ContrastTests()
    {
        // Skipping throws, so Window.Open isn't reached where there is a reason against it.
        Assert.SkipWhen(Window.WhyNot() != null, Window.WhyNot() ?? "");
        Window.Open("Test", hidden: true);
    }

    public override void Dispose()
    {
        Window.Close();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Theory]
    [InlineData(true, """<Text text="深字" color="#404040" />""")]
    [InlineData(false, """<Text text="浅字" color="#B0B0B0" />""")]
    [InlineData(false, """<Text text="一句深字，&lt;color=#FFFF80&gt;一句浅字&lt;/color&gt;" rich="true" color="#8C8C8C" />""")]
    [InlineData(true, """<Text text="浅字" color="#FFFFFF"><also><Outline color="#000000" /></also></Text>""")]
    [InlineData(false, """<Text text="深字" color="#000000" /><Image color="#FFFFFF .8" takesHits="false" />""")]
    public void A_text_is_compared_with_what_is_drawn_behind_it(bool isReadable, string elements)
    {
        UI.CopyInstance(UI.Dialog.GetLayer(1), Template.Read($"""<BaseItem area="0 0 0 0"><Image color="#FFFFFF" />{elements}</BaseItem>""", "Sample.xml"));
        Frames(10);
        // One finding is enough for unreadable: in the third row, part of the sentence has a
        // colour of its own.
        Assert.Equal(isReadable, Contrast.Run(null).Count == 0);
    }
}
