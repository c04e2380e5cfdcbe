/*
 * Checks that a task tip raised just before a reward dialog stays unseen while that is open, then
 * appears and leaves by itself.
 */
using GameClient;
using GameUI;

namespace Tests;

public class RevealTests : SignedInTest
{
    /// <summary>
    /// A tip that has not been made reads as 0, the same as a transparent one.
    /// </summary>
    static float Shown => UI.Tip.GetBaseUI<TaskTip>(UIType.Tip_Task)?.Group.Alpha ?? 0;

    [Fact]
    public void A_notice_waits_until_the_player_has_seen_what_it_names()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        TaskTip.Show("有成就任务已完成： 橙光一现");
        CallItemDialog.Show([new RewardItemInfo(10200, 5)], null);
        // Six seconds are longer than the tip's whole appearance below, 1 + 3, so its time must
        // not run while it waits.
        Seconds(6);
        Assert.Equal(0, Shown);
        UI.Dialog.CloseUI();
        Seconds(1);
        Assert.Equal(1, Shown);
        Seconds(3);
        Assert.DoesNotContain(UIType.Tip_Task, UI.Tip.ShowList);
    }
}
