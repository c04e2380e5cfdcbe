/*
 * Checks buttons, toggles, sliders and the press effect with a simulated pointer. Tap presses and
 * lets go, Hold moves the pointer while it is down, and Hover moves it without a press and so ends
 * a hold. Events go into calls as text, and Expect compares and empties the list, so each check
 * covers what came since the last one.
 */
namespace Tests;

public sealed class ControlTests : InterfaceTest
{
    readonly List<string> calls = [];

    void Expect(string expected)
    {
        Assert.Equal(expected, string.Join(", ", calls));
        calls.Clear();
    }

    /// <summary>
    /// Widgets are 100 by 100 and begin at 0 unless told otherwise, so (50, 50) is the middle.
    /// Several made without an x lie on top of each other.
    /// </summary>
    T Make<T>(string name = "", float x = 0) where T : Component => Solid(x, 0, 100, 100, name: name).Add<T>();

    Toggle MakeToggle(string name, ToggleGroup? group = null)
    {
        var toggle = Make<Toggle>(name);
        toggle.Changed.Add(on => calls.Add($"{name} {(on ? "on" : "off")}"));
        toggle.Group = group;
        return toggle;
    }

    [Fact]
    public void A_button_answers_while_it_can_be_used()
    {
        var button = Make<Button>();
        button.Click.Add(() => calls.Add("click"));
        Frames();
        Tap(50, 50);
        Expect("click");
        button.Usable = false;
        Tap(50, 50);
        Assert.Equal(.5f, button.Object.Get<Image>()!.GroupAlpha);
        button.Usable = true;
        var group = Root.Object.Add<Group>();
        group.Usable = false;
        Tap(50, 50);
        Assert.False(button.CanUse);
        // A group on the button itself cuts it off from the locked group above, so it can be used
        // again. The empty Expect covers both taps made while it was locked.
        button.Object.Add<Group>().IgnoreParents = true;
        Assert.True(button.CanUse);
        Expect("");
    }

    [Fact]
    public void A_toggle_reports_only_real_changes_at_once()
    {
        var toggle = MakeToggle("a");
        toggle.Mark = Box(0, 0, 1, 1);
        Assert.False(toggle.Mark.Active);
        toggle.On = false;
        toggle.On = true;
        Expect("a on");
        toggle.On = true;
        // Changes the state and the mark without an event. That the tap then reports "a on" proves
        // that the toggle was really off.
        toggle.SetQuietly(false);
        Assert.False(toggle.Mark.Active);
        Frames();
        Tap(50, 50);
        Expect("a on");
    }

    [Fact]
    public void In_a_group_one_switches_the_others_off()
    {
        var group = Root.Object.Add<ToggleGroup>();
        Toggle a = MakeToggle("a", group), b = MakeToggle("b", group);
        Assert.False(group.AnyOn);
        var rest = group.OffMark = new SceneObject("rest");
        a.On = true;
        // The other toggle reports "off" before the new one reports "on", so handlers do not see
        // two on at a time.
        b.On = true;
        Expect("a on, a off, b on");
        Assert.False(rest.Active);
        // Refused without a report while the group must have one on; after MayBeNone the same line
        // works.
        b.On = false;
        Assert.Equal(b, group.Chosen);
        group.MayBeNone = true;
        b.On = false;
        Expect("b off");
        Assert.True(rest.Active);
        var c = MakeToggle("c");
        (a.On, c.On) = (true, true);
        // Both are on when c joins. The newcomer stays on and a is switched off.
        c.Group = group;
        Expect("a on, c on, a off");
        group.AllOff();
        Expect("c off");
        // A destroyed member must not stand in the way of the next choice.
        c.Object.DestroyNow();
        a.On = true;
        Assert.Equal(a, group.Chosen);
    }

    [Fact]
    public void Copies_join_the_group_of_their_original()
    {
        var group = Root.Object.Add<ToggleGroup>();
        var a = MakeToggle("a", group);
        // The group sits on the root, outside of what is cloned, so the copy must keep pointing to
        // it and also be known to it; otherwise a would stay on.
        var copy = a.Object.Clone(Root.Object.Place).Get<Toggle>()!;
        a.On = true;
        copy.On = true;
        Assert.False(a.On);
    }

    [Theory]
    [InlineData(.5f, .5f)]
    [InlineData(-1, 0)]
    [InlineData(1.905f, 1.905f)]
    [InlineData(3, 1.91f)]
    [InlineData(float.NaN, .25f)]
    public void A_slider_holds_its_value_inside_the_range(float written, float read)
    {
        var slider = Make<Slider>();
        slider.Max = 1.91f;
        slider.Value = .25f;
        slider.Value = written;
        Assert.Equal(read, slider.Value);
    }

    [Fact]
    public void A_slider_with_a_handle_follows_the_pointer()
    {
        var slider = Make<Slider>("slider");
        slider.Changed.Add(value => calls.Add($"{value:0.##}"));
        Frames();
        // Without a handle the slider only displays and ignores the pointer.
        Tap(50, 50);
        Expect("");
        slider.Handle = Box(0, 0, 10, 10, slider.Object).Rect;
        slider.Bar = Box(0, 0, 0, 10, slider.Object).Add<Image>();
        Hold(50, 50);
        Hold(75, 50);
        // Far outside the widget: a hold that began on the slider keeps its grip, and the value
        // stops at 1. Letting go adds no further event.
        Hold(500, 50);
        Hover(500, 50);
        Expect("0.5, 0.75, 1");
        Assert.Equal(100, slider.Handle!.AnchoredPosition.X + slider.Handle.LocalPosition.X);
        Assert.Equal(100, slider.Bar.Rect.Width);
        // At 0 the bar is switched off instead of being drawn without width.
        slider.Value = 0;
        Assert.False(slider.Bar.Active);
    }

    [Fact]
    public void A_pressed_widget_gives_way_and_comes_back()
    {
        var press = Make<PressScale>();
        var place = press.Place;
        place.LocalScale = new Vector3(2, 2, 2);
        // Remembered in world units, since shrinking must keep the middle in place whatever the
        // pivot is.
        var middle = place.ToWorld(((RectPlace)place).Area.Center);
        Frames();
        Hold(50, 50);
        Frames(10);
        // The pressed size is .94 of the own one: 2 * .94 = 1.88. On release it swings a little
        // beyond 2 before it settles.
        Assert.Equal(1.88f, place.LocalScale.X, .001f);
        Assert.True(Vector3.Distance(middle, place.ToWorld(((RectPlace)place).Area.Center)) < .001f);
        Hover(50, 50);
        Assert.InRange(place.LocalScale.X, 2.01f, 2.08f);
        Frames(20);
        Assert.Equal(2, place.LocalScale.X, .001f);
        Hold(50, 50);
        Frames(2);
        place.LocalScale *= 1.5f; // It may still be popping in.
        Hover(50, 50);
        Frames(2);
        press.Object.Active = false;
        // Hidden in the middle of the effect, it must end at 2 * 1.5 = 3. The effect therefore has
        // to work as a factor on the present scale; writing back a remembered 2 would undo the
        // change made by other code.
        Assert.Equal(3, place.LocalScale.X, .001f);
        Assert.Equal(0, ((RectPlace)place).AnchoredPosition.X, .001f);
    }
}
