/*
 * Checks that on a television every active control of several screens can be reached with the
 * arrow keys. It shows each screen in turn, starts at the focused item and follows all directions
 * from every item found. Controls that were not reached are gathered over all screens, so that one
 * failure names them all.
 */
using GameUI;
using ZorvPlugin.Focus;

namespace Tests.Focus;

public class ReachTests : SignedInTest
{
    // Before the base class makes the interface.
    readonly bool television = App.Television = true;

    static readonly Dictionary<string, Action> screens = new()
    {
        ["login"] = () => LoginUI.Show("", ""),
        ["registration"] = RegisterUI.Show,
        ["identity"] = BindCardUI.Show,
        ["notice"] = () => NoticeTip.Show(new("?", null)),
        ["city"] = MainUI.Show,
    };

    [Fact]
    public void Arrow_keys_lead_to_every_control()
    {
        GameClient.Client.Login.InitLogin();
        var left = new List<string>();
        foreach (var (name, show) in screens)
        {
            // Tips and loading screens left by the previous screen would otherwise take part in
            // the search.
            UI.Tip.CloseUI();
            UI.Load.CloseUI();
            show();
            Frames(60);
            var all = FocusManager.Ins.CurrentFocusItems!;
            // The list grows while the loop walks it, which makes this a breadth-first search.
            var reached = new List<FocusItem> { FocusManager.Ins.CurrentFocusItem! };
            for (var i = 0; i < reached.Count; i++)
                foreach (var direction in Enum.GetValues<FocusDirType>())
                    if (reached[i].Get(direction, all) is var next && !reached.Contains(next))
                        reached.Add(next);
            Assert.True(reached.Count > 1, name);
            left.AddRange(from item in all where item.IsActive && !reached.Contains(item) select $"{name}: {item.Object}");
        }
        Assert.Empty(left);
    }
}
