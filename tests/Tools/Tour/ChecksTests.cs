/*
 * Lays out small pieces of interface markup and compares the faults that Checks.Run finds in them
 * with the expected ones. A row pairs the expected fault, or an empty text where nothing may be
 * found, with the markup. The test copies the markup into a dialog layer, lets frames pass and
 * then runs the checks, so an extra fault fails a row just as a missing one does.
 */
using Tour;
using GameUI;

namespace Tests.Tour;

public class ChecksTests : ClientTest
{
    /// <summary>
    /// A gold button with this inside expects no fault; the same button without it is the row that
    /// expects "dead".
    /// </summary>
    const string Close = "<also><DialogCloseButton /></also>";

    // Set before the base class makes the interface.
    readonly bool television = App.Television = true;

    /// <summary>
    /// Many rows are near twins, which shows where a fault begins. The long sentence in 120 by 40
    /// is "fit", but not with cutsOff or below the tag "unchecked". The picture over a text is
    /// "cover" inside a BaseItem, but not beside the text.
    /// </summary>
    [Theory]
    [InlineData("", $"""<Button look="gold" text="好">{Close}</Button><Text text="短" size="200 50" offset="0 200" />""")]
    [InlineData("fit", """<Text text="这句话实在是太长了" size="120 40" />""")]
    [InlineData("", """<Text text="这句话实在是太长了" size="120 40" cutsOff="true" />""")]
    [InlineData("", """<Object tag="unchecked"><Text text="这句话实在是太长了" size="120 40" /></Object>""")]
    [InlineData("size", """<Object scale=".5"><Text text="小字" size="30" /></Object>""")]
    [InlineData("size", """<Text text="大字&lt;size=18&gt;小字&lt;/size&gt;" />""")]
    [InlineData("cover", """<Text text="盖住了" align="center" /><BaseItem><Image sprite="panel-ink" size="200 80" takesHits="false" /></BaseItem>""")]
    [InlineData("", """<Text text="盖住了" align="center" /><Image sprite="panel-ink" size="200 80" takesHits="false" />""")]
    [InlineData("inside", """<Text text="跑出去了" at="right" offset="260 0" size="300 50" />""")]
    [InlineData("overlap", """<Text text="第一句" size="200 50" /><Text text="第二句" size="200 50" offset="20 10" />""")]
    [InlineData("", """<Text text="第一句" size="200 50" /><Object><also><Group Alpha="0" /></also><Text text="第二句" size="200 50" /></Object>""")]
    [InlineData("", """<Text text="第一句" size="200 50" /><Image color="veil" /><Text text="第二句" size="200 50" />""")]
    [InlineData("", """<ScrollView size="300 100"><Object at="top" size="300 2000"><Text text="卷走了" at="bottom" size="200 50" /></Object></ScrollView>""")]
    [InlineData("dead", """<Button look="gold" text="好" />""")]
    [InlineData("hit", """<TextInput look="field" /><Image sprite="button-gold" size="200 80" />""")]
    [InlineData("reach", """<TextInput look="field"><also><FocusItem DisableDown="true" ForceFirstFocus="true" /></also></TextInput><TextInput look="field" offset="0 200"><also><FocusItem DisableUp="true" /></also></TextInput>""")]
    public void Faults_are_found_and_nothing_else(string fault, string elements)
    {
        // A row may hold several elements side by side, so they get one common root.
        UI.CopyInstance(UI.Dialog.GetLayer(1), Template.Read($"""<BaseItem area="0 0 0 0">{elements}</BaseItem>""", "Sample.xml"));
        Frames(10);
        // Keys are cut at their first space and joined again, so two faults would give two words
        // and match no row.
        Assert.Equal(fault, string.Join(' ', Checks.Run().Select(found => found.Key.Split(' ')[0])));
    }
}
