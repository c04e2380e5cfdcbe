/*
 * Checks the queue that holds back results, level rewards, talks and other greetings until the
 * player can see them. Tests add entries with Greetings.Add or LevelUpDialog.Greet and then let
 * time pass with Wait, which calls Greetings.Update itself. The constructor sets up a state in
 * which greetings may appear: signed in, main menu open, the background's tween marked as played
 * and the game in Campaign mode. A test then takes one of these conditions away, or covers the
 * city, to see the queue wait.
 */
using GameClient;
using GameUI;

namespace Tests;

public class GreetingTests : SignedInTest
{
    const int Gem = 10200;

    static Greetings Greetings => UI.EventMgr.Greetings;

    public GreetingTests()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        BackGroundMovement.instance!.IsTweenPlayed = true;
        Client.Game.Mode = GameMode.Campaign;
    }

    static void Wait(float seconds)
    {
        // The loop ends by Time.RealNow, so it relies on Frames moving that clock on.
        for (var end = Time.RealNow + seconds; Time.RealNow < end; Frames())
            Greetings.Update();
    }

    [Fact]
    public void What_comes_by_itself_waits_for_the_city_and_keeps_its_order()
    {
        HeroListBoard.Show();
        var shown = new List<Greeting>();
        // Added in another order than the one expected below, so the queue has to sort by kind
        // rather than by arrival.
        foreach (var kind in (Greeting[])[Greeting.Notice, Greeting.FightResult, Greeting.SignIn, Greeting.NewFunction])
            Greetings.Add(kind, () => shown.Add(kind));
        Wait(1);
        Assert.Empty(shown);

        UI.Dialog.CloseUI();
        // A dialog over the city has to hold the greetings back just as the menu did.
        CommonRuleDialog.Show(Client.FuncMgr.GetFunc("Arena")!);
        Wait(1);
        Assert.Empty(shown);

        UI.Dialog.CloseUI();
        Wait(1);
        Assert.Equal([Greeting.FightResult, Greeting.NewFunction, Greeting.SignIn, Greeting.Notice], shown);
    }

    [Fact]
    public void A_result_waits_until_the_heroes_are_back_in_their_stage()
    {
        var shown = false;
        // In this mode the result has to wait, although the city is open and uncovered.
        Client.Game.Mode = GameMode.None;
        Greetings.Add(Greeting.FightResult, () => shown = true);
        Wait(1);
        Assert.False(shown);
        Client.Game.Mode = GameMode.Campaign;
        Wait(1);
        Assert.True(shown);
    }

    [Fact]
    public void Levels_that_follow_each_other_are_told_at_once()
    {
        LevelUpDialog.Greet(59, [new(Client.Item[Gem]!, 5)]);
        LevelUpDialog.Greet(60, [new(Client.Item[Gem]!, 7)]);
        Client.EventMgr.SendEvent(EventEnum.System_NewFuncUnlocked, Client.FuncMgr.GetFunc("Arena")!);
        Wait(1);
        // The third level arrives while the dialog is already open and still joins it: the old
        // level stays 59 and the gems add up to 5 + 7 + 9 = 21 in one line.
        LevelUpDialog.Greet(61, [new(Client.Item[Gem]!, 9)]);
        Wait(1);
        Assert.Equal((59, 21), (LevelUpDialog.OldLevel, Assert.Single(LevelUpDialog.RewardList).Amount));
        UI.Dialog.CloseUI();
        Wait(1);
        // One close is enough: no second level dialog follows, nor one for the unlocked function.
        Assert.Equal(UIType.None, UI.Dialog.CurrentDialog);

        // Once the dialog has been closed, the sum starts afresh with 62 and 3.
        LevelUpDialog.Greet(62, [new(Client.Item[Gem]!, 3)]);
        Wait(1);
        Assert.Equal((62, 3), (LevelUpDialog.OldLevel, Assert.Single(LevelUpDialog.RewardList).Amount));
    }

    [Fact]
    public void A_talk_waits_until_the_rewards_of_a_level_have_been_read()
    {
        var talks = false;
        // The level dialog is given a second to open before the talk is added, so it is the open
        // dialog that holds the talk back.
        LevelUpDialog.Greet(59, []);
        Wait(1);
        Greetings.Add(Greeting.Talk, () => talks = true);
        Wait(1);
        Assert.False(talks);
        UI.Dialog.CloseUI();
        Wait(.1f);
        Assert.True(talks);
    }

    [Fact]
    public void The_entry_for_unread_mail_steps_aside_for_a_talk_only()
    {
        // The mail button is usable because of this mark, so the talk is the one thing that can
        // switch it off below.
        Client.Mailbox.NotifyMark.ChangeNotify(true);
        var entry = MailListName.instance!;
        Assert.True(entry.MailButton.Usable);
        MainStoryDialog.Show(new() { HeroID = 8901, Content = "叮！" }, isFirstTalk: true);
        Assert.False(entry.MailButton.Usable);
        // The talk is closed through UI.Help, not UI.Dialog.
        UI.Help.CloseUI();
        Assert.True(entry.MailButton.Usable);
    }
}
