/*
 * Checks the debug console's host: how it scales to the screen, which key opens it and how it
 * places and numbers windows.
 */
using GameClient;

namespace Tests;

public class DebugWindowTests : ClientTest
{
    static ClientGUI Host => ClientGUI.Ins;

    static void Press(Key key)
    {
        // Frames run after both the press and the release, so that each state is seen before the
        // next.
        Input.Feed(key, true);
        Frames();
        Input.Feed(key, false);
        Frames();
    }

    [Theory]
    [InlineData(ScreenFixMode.FixedHeight, -133.333f, 0, 1066.667f, 600)]
    [InlineData(ScreenFixMode.FixedWidth, 0, 75, 800, 450)]
    public void The_design_resolution_fills_one_side_of_the_screen(ScreenFixMode mode, float x, float y, float width, float height)
    {
        Host.ScreenMode = mode;
        // The design size is 800 by 600. With fixed height, 1600 / 900 * 600 gives a width of
        // 1066.667, and (800 - 1066.667) / 2 an origin of -133.333. Fixed width gives 800 * 900 /
        // 1600 = 450 and an origin of 75.
        Host.AdjustScreen(new(1600, 900));
        Assert.Equal((x, y), (MathF.Round(Host.OriginPos.X, 3), Host.OriginPos.Y));
        Assert.Equal((width, height), (MathF.Round(Host.VisibleSize.X, 3), Host.VisibleSize.Y));
        Assert.Equal(new Vector2(400, 300), Host.CenterPos);
    }

    [Fact]
    public void The_console_opens_by_key_and_keeps_touches_from_the_game()
    {
        Press(Key.F1);
        Assert.False(Host.ShowGUI);

        Client.Config.IsLogEnable = true;
        Press(Key.F1);
        Assert.True(Host.IsWindowOpen(Client.Object.Get<GMMenu>()!));
        Assert.False(Pointers.Active);

        // The escape key closes the console and must not also reach the game's own back handler,
        // so steps stays 0.
        var steps = 0;
        GameUI.UI.Input.OnBack += () => steps++;
        Press(Key.Escape);
        Frames(5);
        Assert.Equal((false, true, 0), (Host.ShowGUI, Pointers.Active, steps));
    }

    [Fact]
    public void Owners_without_a_window_or_content_are_refused()
    {
        Assert.False(Host.ShowWindow("text", false));
        Assert.Equal("Object [text] has no Window!", TakeError());
        Assert.False(Host.ShowWindow(new Bare(), false));
        Assert.Equal("Object [bare] has no WinFunc!", TakeError());
    }

    /// <summary>
    /// Has no base or interface to offer its window through, which shows that ShowWindow takes any
    /// object with a Window.
    /// </summary>
    sealed class Bare
    {
        public GUIWindow Window { get; } = new("", 200, 100, true);
        public override string ToString() => "bare";
    }

    [Fact]
    public void Windows_stand_in_the_middle_and_get_a_new_number_when_shown_again()
    {
        var drawn = 0;
        var owner = new Bare { Window = { WinFunc = () => drawn++ } };
        Assert.True(Host.ShowWindow(owner, true));
        Assert.Equal((0, new Rect(300, 250, 200, 100)), (owner.Window.WinID, owner.Window.WinRect));
        Assert.True(Host.ShowWindow(owner, true));
        // Showing it again replaces the number 0 by 1 but adds no second window, so one frame
        // draws once. Hiding the host sets the number to -1.
        Assert.Equal(1, owner.Window.WinID);
        Frames();
        Assert.Equal(1, drawn);
        Host.ShowGUI = false;
        Frames();
        Assert.Equal(-1, owner.Window.WinID);
    }
}
