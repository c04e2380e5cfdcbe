/*
 * Checks the two ways to show the loading bar: filling by itself until IsLoaded is set, or at a
 * progress given by the caller.
 */
using GameClient;
using GameUI;

namespace Tests;

public class LoadingBarTests : ClientTest
{
    static LoadingBar Bar => UI.Load.GetBaseUI<LoadingBar>(UIType.Load_LoadingBar)!;

    public LoadingBarTests()
    {
        Client.Config.IsInReview = false;
        UIInfo.IsFirstStart = true; // The city does not open first.
    }

    [Fact]
    public void It_fills_by_itself_and_waits_until_all_is_loaded()
    {
        var done = 0;
        // Show must reset this flag: the bar still stops near 1.5 until it is set again.
        LoadingBar.IsLoaded = true;
        LoadingBar.Show("晓", () => done++);
        Seconds(10);
        Assert.Equal(0, done);
        Assert.InRange(Bar.sliLoading.Value, 1.5f, 1.55f);
        LoadingBar.IsLoaded = true;
        Seconds(1);
        Assert.Equal((1, false), (done, LoadingBar.IsShowing));
    }

    [Fact]
    public void Who_knows_how_far_it_is_also_ends_it()
    {
        LoadingBar.IsLoaded = true;
        LoadingBar.Show("晓", 1, false, null);
        // Even a full bar stays open here, because the caller has to end it.
        Seconds(3);
        Assert.Equal((true, 1), (LoadingBar.IsShowing, Bar.sliLoading.Fraction));
        // In review the bar shows only a text, without the slider.
        Client.Config.IsInReview = true;
        LoadingBar.Show("晓", 1, false, null);
        Assert.Equal("正在进入游戏中...", Bar.txtLoading.Value);
        Assert.False(Bar.sliLoading.Object.ActiveInTree);
        UI.Load.CloseUI();
        Assert.Equal(BaseItem.StateEnum.Hide, UI.Tip.GetBaseUI(UIType.Tip_Waiting)!.State);
    }
}
