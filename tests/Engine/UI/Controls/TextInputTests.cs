/*
 * Checks a text field with simulated keys, typed text and pointer: who has the keyboard, caret and
 * selection, limits, passwords and what the label shows. Events land in calls in the order in
 * which they come: the plain text for each change, "edited" with the text when editing ends, and
 * "entered" for the enter key. Expect compares and empties that list. Letters are about 30 wide in
 * the 400 wide label, on which the pointer positions and the length of a visible line rest.
 */
namespace Tests;

public sealed class TextInputTests : InterfaceTest
{
    readonly TextInput field;
    readonly List<string> calls = [];

    public TextInputTests()
    {
        field = Solid(0, 0, 400, 60).Add<TextInput>();
        field.Label = Box(0, 0, 400, 60, field.Object).Add<Text>();
        field.Placeholder = Box(0, 0, 400, 60, field.Object).Add<Text>();
        field.Changed.Add(text => calls.Add(text));
        field.Edited.Add(text => calls.Add($"edited {text}"));
        field.Entered.Add(() => calls.Add("entered"));
        Frames();
    }

    static void Type(string text)
    {
        Input.Feed(text);
        Frames();
    }

    /// <summary>
    /// Keys go down together within one frame and come up in the next. Callers name the letter
    /// before the control key, so a shortcut must depend on what is held in that frame, not on
    /// which came first.
    /// </summary>
    static void Strike(params Key[] keys)
    {
        foreach (var key in keys)
            Input.Feed(key, true);
        Frames();
        foreach (var key in keys)
            Input.Feed(key, false);
        Frames();
    }

    void Expect(string expected)
    {
        Assert.Equal(expected, string.Join(", ", calls));
        calls.Clear();
    }

    [Fact]
    public void Has_the_keyboard_from_a_press_until_enter_or_a_press_elsewhere()
    {
        // Typed before the field has the keyboard, and again after enter; neither may reach the
        // text.
        Type("no");
        Tap(200, 30);
        Assert.True(field.Editing);
        Type("晓钟");
        Strike(Key.Return);
        Assert.False(field.Editing);
        Type("no");
        Expect("晓钟, edited 晓钟, entered");
        Tap(200, 30);
        Tap(800, 800);
        // Leaving by a press elsewhere reports the end of editing even without a change, but it is
        // not "entered".
        Expect("edited 晓钟");
    }

    [Fact]
    public void Letters_that_are_being_composed_show_at_the_caret_but_are_no_text_yet()
    {
        Tap(200, 30);
        Type("晓钟");
        // Puts the caret between the two letters, so the composed ones must appear in the middle
        // of the label while Value stays as it was.
        Strike(Key.Left);
        Input.Composed = "ming";
        Frames();
        Assert.Equal(("晓ming钟", "晓钟"), (field.Label!.Value, field.Value));
        Input.Composed = "";
        Type("明");
        Assert.Equal("晓明钟", field.Label.Value);
    }

    [Fact]
    public void Losing_the_keyboard_reaches_handlers_before_the_click_that_took_it()
    {
        var send = Solid(500, 0, 100, 100).Add<Button>();
        send.Click.Add(() => calls.Add("send"));
        Frames();
        Tap(200, 30);
        Tap(550, 50);
        // The text is empty, hence the gap after "edited". The order matters to a send button,
        // whose handler may rely on the field having reported its text.
        Expect("edited , send");
    }

    [Fact]
    public void Tab_goes_on_to_the_next_field_that_can_be_pressed()
    {
        var next = Solid(0, 100, 400, 60).Add<TextInput>();
        Solid(0, 200, 400, 60).Add<TextInput>().Usable = false;
        Solid(0, 300, 400, 60).Add<TextInput>();
        // Lies over the last field, so that one can not be pressed, and the one before it is not
        // usable. The second Tab therefore passes both and comes round to the first.
        Solid(0, 300, 400, 60, name: "dialog over it");
        Frames();
        field.Edit();
        Strike(Key.Tab);
        Assert.True(next.Editing && !field.Editing);
        Strike(Key.Tab);
        Assert.True(field.Editing);
    }

    [Fact]
    public void The_first_press_selects_a_suggestion_and_the_next_one_moves_the_caret()
    {
        field.SelectsAll = true;
        field.Value = "折柳掌柜";
        Tap(200, 30);
        // The tap has selected the whole suggestion, so "T" replaces it.
        Type("T");
        Type("ao");
        // The field is already being edited, so this press selects nothing and sets the caret
        // behind the last letter.
        Tap(395, 30);
        Type("!");
        Expect("折柳掌柜, T, Tao, Tao!");
    }

    [Theory]
    [InlineData("", "ab", "")]
    [InlineData("B", "a", "")]
    [InlineData("LB", "b", "")]
    [InlineData("LD", "a", "")]
    [InlineData("HD", "b", "")]
    [InlineData("Lx", "axb", "")]
    [InlineData("sLB", "a", "")]
    [InlineData("sHx", "x", "")]
    [InlineData("HRx", "axb", "")]
    [InlineData("sHCEV", "abab", "ab")]
    [InlineData("sHX", "", "ab")]
    public void Edits_at_the_caret_and_in_the_selection(string strokes, string expected, string clipboard)
    {
        // The clipboard is shared by the whole process, so what an earlier case left there must go
        // first.
        Device.Clipboard = "";
        field.Edit();
        Type("ab");
        var shift = false;
        foreach (var stroke in strokes)
        {
            if (stroke == 's')
            {
                shift = true;
                continue;
            }
            Key[] keys = stroke switch
            {
                'B' => [Key.Backspace], 'D' => [Key.Delete], 'L' => [Key.Left], 'R' => [Key.Right], 'H' => [Key.Home], 'E' => [Key.End],
                'C' => [Key.C, Key.LeftControl], 'V' => [Key.V, Key.LeftControl], 'X' => [Key.X, Key.LeftControl], _ => [],
            };
            if (keys.Length == 0)
                Type(stroke.ToString());
            else
                Strike(shift ? [.. keys, Key.LeftShift] : keys);
            shift = false;
        }
        Assert.Equal(expected, field.Value);
        Assert.Equal(clipboard, Device.Clipboard);
    }

    [Fact]
    public void Takes_only_what_is_allowed()
    {
        field.Limit = 4;
        field.Edit();
        Type("一二三");
        // This character takes two chars and only one place is left. It is refused as a whole,
        // since half of it would be broken text. Of the next two letters the first still fits.
        Type("😀");
        Type("四五");
        Assert.Equal("一二三四", field.Value);
        field.Value = "";
        field.DigitsOnly = true;
        // Only the ASCII digits 1 and 2 remain. char.IsDigit would also accept the full-width
        // digit at the end.
        Type("a1\n2三３");
        Assert.Equal("12", field.Value);
    }

    [Fact]
    public void Characters_of_two_places_go_as_one()
    {
        field.Edit();
        Type("😀😀");
        // Steps over a whole character, two chars, so that Backspace then removes the first one
        // completely and not half of it.
        Strike(Key.Left);
        Strike(Key.Backspace);
        Assert.Equal("😀", field.Value);
    }

    [Fact]
    public void Reports_only_real_changes()
    {
        field.Value = "a";
        field.Value = "a";
        // Null counts as empty text, and its change is reported as such: the expected "a, " ends
        // with that empty entry.
        field.Value = null!;
        Expect("a, ");
    }

    [Fact]
    public void A_password_shows_dots_and_is_not_copied()
    {
        Device.Clipboard = "";
        field.Password = true;
        field.Edit();
        Type("geheim");
        // Selects everything first, so the clipboard stays empty because of the password and not
        // for lack of a selection.
        Strike(Key.A, Key.LeftControl);
        Strike(Key.C, Key.LeftControl);
        Assert.Equal("●●●●●●", field.Label!.Value);
        Assert.Equal("", Device.Clipboard);
    }

    [Fact]
    public void Typing_replaces_a_remembered_password()
    {
        field.Password = true;
        field.Value = "remembered";
        field.Edit();
        // Replaces the old text although SelectsAll is not set: a password can not be read, so
        // adding to it would make little sense.
        Type("typed");
        Assert.Equal("typed", field.Value);
    }

    [Fact]
    public void The_placeholder_shows_while_it_is_empty()
    {
        Assert.True(field.Placeholder!.Active);
        field.Value = "a";
        Assert.False(field.Placeholder.Active);
    }

    [Fact]
    public void A_long_line_keeps_the_caret_in_sight()
    {
        var all = string.Concat(Enumerable.Range(0, 60).Select(i => (char)('一' + i)));
        field.Edit();
        Type(all);
        // The label holds the part of the line around the caret, here its end. The expected ending
        // is the first argument, so the label is searched for in the whole text.
        Assert.EndsWith(field.Label!.Value, all);
        Assert.InRange(field.Label.Value.Length, 10, 14);
        Strike(Key.Home);
        Assert.StartsWith(field.Label.Value, all);
        Input.Composed = "ming";
        Frames();
        // Composed letters stand at the caret, now at the beginning, and must be in sight too.
        Assert.StartsWith("ming一", field.Label.Value);
        field.EndEdit();
        // Once editing is over the label gets the whole text again, even with letters still being
        // composed.
        Assert.Equal(all, field.Label.Value);
    }

    [Fact]
    public void A_press_sets_the_caret_and_a_drag_selects()
    {
        field.Value = "一二三四";
        Tap(200, 30);
        // About two letters from the left, so the caret goes between the second and the third.
        Tap(62, 30);
        Type("x");
        Assert.Equal("一二x三四", field.Value);
        Hold(2, 30);
        Hold(62, 30);
        Hover(62, 30);
        Assert.Equal("一二", field.Selection);
    }

    [Fact]
    public void Enter_begins_a_line_where_there_are_several()
    {
        field.SeveralLines = true;
        field.Label!.Rect.Height = 200;
        field.Edit();
        Type("一二三");
        Strike(Key.Return);
        Type("四五");
        // The caret stands after two letters and keeps that column in the line above, so "x" comes
        // after 二.
        Strike(Key.Up);
        Type("x");
        Strike(Key.End);
        // From column 4 down to a line of two letters: the caret stops at the end of that line and
        // does not run past the text.
        Strike(Key.Down);
        Type("y");
        Assert.Equal("一二x三\n四五y", field.Value);
        Assert.True(field.Editing);
    }
}
