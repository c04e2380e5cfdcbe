/*
 * Tests small parts of the menus for a signed-in player: red dots, locked functions, toasts,
 * shortage notices, the amount dialog, a button that repeats and the top bar. Most tests change
 * the client's data or send an event, then read the text or the state of the screen that follows
 * it. Message reads the current toast for two of them.
 */
using GameClient;
using GameUI;

namespace Tests;

public class MenuTests : SignedInTest
{
    /// <summary>
    /// Empty also when no toast has been made yet, so that it can be compared without a null check.
    /// </summary>
    static string Message => UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)?.labTipText.Value ?? "";

    [Fact]
    public void A_red_dot_follows_the_mark_that_it_was_bound_to_last()
    {
        var (first, second) = (new NotifyMark(), new NotifyMark());
        var dot = new SceneObject("Dot").Add<CommonRedPoint>();
        dot.goRedPoint = new("Light");
        dot.SetData(first);
        dot.SetData(second);
        // The dot has moved on to the second mark, so a change in the first must leave it dark.
        first.ChangeNotify(true);
        Assert.False(dot.goRedPoint.Active);
        second.ChangeNotify(true);
        Assert.True(dot.goRedPoint.Active);

        dot.Object.Active = false;
        dot.Object.Active = true;
        Assert.False(dot.goRedPoint.Active); // A hidden dot drops its mark.
    }

    [Fact]
    public void What_does_not_open_says_why()
    {
        Client.MainTask.ResetInfo();
        // With the story reset, the inner checker is run by hand and then the whole one, so that
        // Pass judges by the new state.
        Client.FuncMgr.GetFunc("Game.AutoFight")!.Checker.CheckerList[0].Check();
        Client.FuncMgr.GetFunc("Game.AutoFight")!.Checker.Check();
        Assert.False(FuncLock.Pass(Client.FuncMgr.GetFunc("Game.AutoFight")));
        Assert.Equal("主线到「断石桥」时开启", Message);
        Assert.True(FuncLock.Pass(Client.FuncMgr.GetFunc("Arena")));
    }

    [Fact]
    public void News_of_the_guild_and_the_chat_come_as_toasts()
    {
        var friend = new PlayerInfo { Nickname = "阿福" };
        // The longest message that is shown whole. One character more, as in the guild's case
        // below, is cut to these 20 and gets three dots.
        var twenty = new string('钟', 20);
        var me = Client.Me;
        (EventEnum Type, object[] Args, string Toast)[] cases =
        [
            (EventEnum.Guild_OnMemberEnter, [me.PlayerID], $"{me.Nickname}加入了帮会"),
            (EventEnum.Guild_OnMemberAccept, [me.PlayerID, "阿福"], $"{me.Nickname}被阿福同意加入帮会"),
            (EventEnum.Guild_OnDutyChange, ["7", "阿禄", GuildDuty.Elder, GuildDuty.Master, "阿福"], "阿禄的职位被阿福由长老变更为帮主"),
            (EventEnum.Chat_OnPrivateMsg, [new ChatMsg { Player = friend, Msg = twenty }], $"阿福对您说：{twenty}"),
            (EventEnum.Chat_OnGuildMsg, [new ChatMsg { Player = friend, Msg = twenty + "声" }], $"阿福在帮会中说：{twenty}..."),
            (EventEnum.Chat_OnPrivateMsg, [new ChatMsg { Player = me, Msg = "在吗" }], ""),
            (EventEnum.Chat_OnGuildMsg, [], ""),
        ];
        UI.EventMgr.RegisterListener();
        foreach (var (type, args, toast) in cases)
        {
            // Blanks the toast first, so the text of the last case cannot pass for this one. The
            // two cases that expect nothing, the player's own message and an event without
            // arguments, rely on it.
            TextTip.Show("");
            Client.EventMgr.SendEvent(type, args);
            // Takes the colour tags out, so that the wording alone is compared.
            Assert.Equal(toast, System.Text.RegularExpressions.Regex.Replace(Message, "</?color[^>]*>", ""));
        }
        // Drops the listeners, which would otherwise go on answering events after this test.
        UI.EventMgr.Reset();
    }

    [Fact]
    public void A_shortage_comes_with_the_way_out()
    {
        UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        var notice = UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!;
        Assert.Equal("元宝不足，是否充值？", notice.labText.Value);
        notice.OkButton();
        // The screen may open as a dialog or as a menu; the menu is asked only when no dialog is
        // open.
        Assert.Equal(DiamondDialog.ThisInfo.Type, UI.Dialog.CurrentDialog == UIType.None ? UI.Dialog.CurrentMenu : UI.Dialog.CurrentDialog);

        UI.Interface.ShowNoGoldTip("金币不足，去万宝窟看看？");
        // The notice fetched earlier is used again and carries the new text, so there is no need
        // to look it up a second time.
        Assert.Equal("金币不足，去万宝窟看看？", notice.labText.Value);
    }

    [Theory]
    [InlineData(1, 10, 5, 5)]
    [InlineData(1, 10, 10, 1)]
    [InlineData(1, 10, 0, 1)]
    public void An_amount_stays_in_its_range(int min, int max, int suggested, int first)
    {
        var answer = 0;
        CommonAmountInputDialog.Show(min, max, amount => answer = amount, suggested);
        var dialog = UI.Dialog.GetBaseUI<CommonAmountInputDialog>(UIType.Dialog_CommonAmountInput)!;
        // A suggestion of 5 is kept, while 0 and the maximum of 10 both start at the minimum of 1.
        Assert.Equal($"{first}", dialog.iptfAmount.Value);
        dialog.OnValueChange("25");
        // The typed 25 is brought down to 10, and adding one more must not go beyond it.
        dialog.OnClickAdd();
        Assert.Equal($"{max}", dialog.iptfAmount.Value);
        dialog.OnClickConfig();
        Assert.Equal(max, answer);
    }

    [Fact]
    public void A_held_button_takes_faster_and_a_tap_takes_one()
    {
        var taken = 0;
        var button = new SceneObject("Less").Add<EnchantItemCutButton>();
        button.cutAction = () => taken++;
        Pointers.Send<IPointerDown>(button.Object);
        Seconds(2);
        Pointers.Send<IPointerUp>(button.Object);
        // Fixes the rhythm of the repeats: a change to their delays shows up as another count for
        // these two seconds.
        Assert.Equal(8, taken);
        Seconds(1);
        // The second of waiting took nothing, so the release did stop the repeats, and a click by
        // itself adds exactly one: 8 becomes 9.
        Pointers.Send<IPointerClick>(button.Object);
        Assert.Equal(9, taken);
    }

    [Fact]
    public void The_top_bar_follows_the_purse()
    {
        Client.Login.InitLogin();
        Client.Me.Gem.SetAmount(18880, null);
        Client.Me.Gold.SetValue(5_200_000, Client.System.NowTimeStamp);
        MainUI.Show();
        Frames(2);
        var bar = TopBoard.instance!;
        // Gold is shortened by ten thousands, so 5,200,000 reads 520万, while the 18,880 gems are
        // written out.
        Assert.Equal(("520万", "18,880"), (bar.labGold.Label.Value, bar.labGem.Label.Value));
        Assert.False(bar.scaGem.Active);

        Client.Me.Gem.SetAmount(19880, null);
        // 5,200,000 less 5,100,001 leaves 99,999, which is written out in full.
        Client.Me.Gold.ChangeValue(-5_100_001);
        Assert.True(bar.scaGem.Active); // A value that was already shown counts up and pulses.
        // Gives the counting time to end; before that the labels may show values on the way.
        Seconds(1);
        Assert.Equal(("99,999", "19,880"), (bar.labGold.Label.Value, bar.labGem.Label.Value));
    }
}
