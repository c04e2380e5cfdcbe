/*
 * Checks that a template can use the colours, text styles and button looks named in UI/Styles.xml.
 * The sheet must be written before the board is read, as the names are looked up while reading.
 */
namespace Tests;

public class StyleSheetTests : ContentTest
{
    [Fact]
    public void The_style_sheet_names_colors_styles_and_looks()
    {
        Write("UI/Styles.xml", """
            <Styles>
                <Colors cream="#FFF0DD"/>
                <Text name="title" size="46" color="cream"/>
                <Button name="gold"><Image name="back"/><Text field="label" style="title"/></Button>
            </Styles>
            """);
        var board = Template.Read("""
            <SampleBoard color="cream .5">
                <SampleTimer field="title"/>
                <Text style="title bold" at="top" size="400 84"/>
                <Button look="gold" text="sell" size="200 80"/>
            </SampleBoard>
            """, "x").Get<SampleBoard>()!;
        // A number after a colour's name sets its alpha.
        Assert.Equal(.5f, board.color.A);
        var text = board.Object.GetBelow<Text>()!;
        // The size comes from "title" in the sheet, bold is added by the second word, and the
        // width is the element's own.
        Assert.Equal((46, FontStyle.Bold, 400f), (text.Size, text.Style, text.Rect.Width));
        var button = board.Object.GetBelow<Button>()!;
        // The look brings the label, whose size comes from the style "title" in turn; the button
        // supplies the words.
        Assert.Equal(("sell", 46), (button.Label!.Value, button.Label.Size));
        Assert.Equal("back", button.Place.Child(0).Object.Name);
    }
}
