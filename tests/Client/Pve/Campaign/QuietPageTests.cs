/*
 * Checks that a press still reaches a panel's button after the page has faded its panels out. The
 * test builds a fight and a page with two panels, lets the mouse rest on the left one or elsewhere
 * for twelve seconds, then presses and releases at one of them. Each button writes its panel's
 * name into presses, which must then hold just the pressed one.
 */
using GameUI;

namespace Tests.Campaign;

/// <summary>A page that has left the picture to a fight, in the hands of a player with a mouse.</summary>
public class QuietPageTests : ClientTest
{
    static readonly Vector2 left = new(200, 400), right = new(600, 400);

    readonly List<string> presses = [];

    [Theory]
    [InlineData("left", "left")]
    [InlineData("left", "right")]
    [InlineData("nowhere", "left")]
    public void A_press_does_what_it_did_when_the_panels_were_seen(string resting, string pressed)
    {
        var fight = new SceneObject("fight").Add<Game.GameManager>();
        (fight.Active, fight.IsShow) = (false, true);
        var page = SceneObject.NewRect("page", UI.Dialog.GetLayer(0));
        page.Add<Game.FightRoom>();
        page.Add<QuietPage>();
        var panels = new[] { AddPanel("left", left), AddPanel("right", right) };
        Input.Feed(resting == "left" ? left : default, held: false);
        Seconds(12);
        // The panel under the resting mouse keeps Alpha 1; the right one has to be at 0 even in
        // the case that presses it.
        Assert.Equal((resting == "left" ? 1 : 0, 0), (panels[0].Alpha, panels[1].Alpha));

        var point = pressed == "left" ? left : right;
        Input.Feed(point, held: true);
        Frames(2);
        Input.Feed(point, held: false);
        Frames(2);
        Assert.Equal([pressed], presses);

        Group AddPanel(string name, Vector2 at)
        {
            var panel = SceneObject.NewRect(name, page.Place);
            panel.Rect!.Position = UI.Ins.Camera.ScreenToWorld(new(at.X, at.Y, 0)) with { Z = 0 };
            panel.Rect.Size = new(100, 100);
            var button = SceneObject.NewRect("button", panel.Place);
            button.Add<Image>();
            button.Add<Button>().Click.Add(() => presses.Add(name));
            var group = panel.Add<Group>();
            panel.Add<QuietPanel>().Way = new(0, 300);
            return group;
        }
    }
}
