/*
 * Runs the client's server query against a small local gate and checks the proposed server, the
 * notices, the section list and the entry check. Query is the common path: it starts a gate with
 * one fixed answer, points the settings at it, asks, and runs until the callback or a notice
 * comes. The tests then read Network.NowServer, NoticeTip.TipDatas or the opened UI. The last two
 * tests need no gate and check how the waiting tip counts its calls.
 */
using GameClient;
using GameUI;

namespace Tests;

/// <summary>Tests the gate's server list and how it is shown.</summary>
public class ServerChoiceTests : ClientTest
{
    static ModNetwork Network => Client.Network;

    /// <summary>
    /// Builds entries with ids from 1 to count. Only id 4 gets status 4, which the repair test
    /// relies on; the others get 2.
    /// </summary>
    static string Entries(int count) => string.Join(',', Enumerable.Range(1, count).Select(id =>
        $$"""{"id":"{{id}}","uuid":"{{id}}","name":"晓","ip":"127.0.0.1","port":"1","status":{{(id == 4 ? 4 : 2)}}}"""));

    static SmallServer Gate(string answer) => new((_, stream) => SmallServer.Answer(stream, "200 OK", answer));

    /// <summary>
    /// Returns what the callback was given, or null if a notice appeared without the callback
    /// having run.
    /// </summary>
    bool? Query(string answer)
    {
        using var gate = Gate(answer);
        // Must be set before InitConfig, which reads the settings with this change applied.
        ModConfig.Adjust = settings => settings["Local"].AsObject()["URL"].AsObject()["Gate"] = $"http://{gate.Address}/";
        Client.Config.InitConfig(BuiltContent.Settings);
        bool? done = null;
        Network.QueryServer(success => done = success);
        Until(() => done != null || NoticeTip.TipDatas.Count > 0);
        return done;
    }

    /// <summary>
    /// "#" becomes twelve entries. A known "last" is proposed; without one, or with the unknown 77,
    /// the final entry 12 is. A reply without "notice" has its list taken before the error is told,
    /// hence 12 together with a notice. An error without a type reaches the callback as false,
    /// while type 4 shows its text instead.
    /// </summary>
    [Theory]
    [InlineData("""{"code":0,"result":{"last":"2","servers":[#],"notice":{}}}""", true, "2", null)]
    [InlineData("""{"code":0,"result":{"servers":[#],"notice":{}}}""", true, "12", null)]
    [InlineData("""{"code":0,"result":{"last":"77","servers":[#],"notice":{}}}""", true, "12", null)]
    [InlineData("""{"code":0,"result":{"servers":[],"notice":{}}}""", true, null, null)]
    [InlineData("""{"code":0,"result":{"servers":[#]}}""", null, "12", "通信数据异常，请稍后再试！")]
    [InlineData("""{"code":0,"result":{"servers":[{"id":"1"}],"notice":{}}}""", null, null, "通信数据异常，请稍后再试！")]
    [InlineData("what?", null, null, "通信数据异常，请稍后再试！")]
    [InlineData("""{"code":7,"error":{"info":"稍等"}}""", false, null, null)]
    [InlineData("""{"code":7,"error":{"type":4,"info":"再见"}}""", null, null, "再见")]
    public void The_last_server_is_proposed_and_errors_are_told(string answer, bool? expected, string? chosen, string? notice)
    {
        Assert.Equal(expected, Query(answer.Replace("#", Entries(12))));
        Assert.Equal(chosen, Network.NowServer?.ID);
        Assert.Equal(notice, NoticeTip.TipDatas.FirstOrDefault()?.Content);
    }

    /// <summary>
    /// Twenty-five servers give 21 to 25, 11 to 20 and 1 to 10; the page opens on the newest
    /// section, which holds only five.
    /// </summary>
    [Theory]
    [InlineData(10, "001--010区", 10)]
    [InlineData(25, "021--025区 011--020区 001--010区", 5)]
    public void Servers_stand_in_sections_of_ten_with_the_newest_first(int count, string sections, int shown)
    {
        Query("""{"code":0,"result":{"servers":[#],"notice":{}}}""".Replace("#", Entries(count)));
        UI.Load.ShowUI<ServerList>(ServerList.ThisInfo);
        var page = ServerList.instance;
        Seconds(1);
        // Cells are sorted by itemIndex, so the check does not depend on the order in which
        // GetItemList returns them.
        Assert.Equal(sections, string.Join(' ', page.lopSections.GetItemList().OrderBy(cell => cell.itemIndex).Cast<ServerSectionItem>().Select(cell => cell.labNormalName.Value)));
        Assert.Equal(shown, page.nowSection.Count);
        Assert.Equal(shown, page.lopServers.GetItemList().Length);
    }

    [Fact]
    public void A_script_that_changes_the_list_names_no_host()
    {
        // The patch has to be in place before Query, because ServerInfo objects are built while
        // the reply is read. Returning original lets the real constructor run on the changed
        // entry.
        LuaApp.Ins.Init().DoString("""
            patch(GameClient.ServerInfo, '.ctor(JObject)', function(self, entry)
                entry.ip = ZorvPlugin.Data.Json.JString('127.0.0.2')
                return original
            end)
            """, "test");
        Query("""{"code":0,"result":{"servers":[#],"notice":{}}}""".Replace("#", Entries(1)));
        // The host the gate named passes the check, while the one the script put into the entry
        // throws, although NowServer.URL shows it.
        Hosts.Check("ws://127.0.0.1:1");
        Assert.Equal("ws://127.0.0.2:1", Network.NowServer!.URL);
        Assert.Throws<InvalidOperationException>(() => Hosts.Check(Network.NowServer.URL));
    }

    [Fact]
    public void A_server_under_repair_is_not_entered()
    {
        // Entry 4 is proposed through "last" and carries the status that DoEnter refuses.
        Query("""{"code":0,"result":{"last":"4","servers":[#],"notice":{}}}""".Replace("#", Entries(12)));
        EnterServer.DoEnter();
        Assert.Equal("当前服务器正在维护中，请稍后再试...", UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!.labTipText.Value);
        Assert.NotEqual(UIType.Load_LoadingBar, UI.Load.CurrentLoad);
    }

    [Fact]
    public void Waits_that_were_not_shown_still_end()
    {
        Network.IsShowWaiting = false;
        // Three hidden waits are opened and closed. If they left the count above or below zero,
        // the single visible pair that follows would not show and hide the tip.
        for (var i = 0; i < 3; i++)
            Network.ShowWaiting();
        for (var i = 0; i < 3; i++)
            Network.CloseWaiting();
        Assert.False(UI.Tip.GetBaseUI(UIType.Tip_Waiting));
        Network.IsShowWaiting = true;
        Network.ShowWaiting();
        var tip = UI.Tip.GetBaseUI(UIType.Tip_Waiting)!;
        Assert.True(tip.Object.Active);
        Network.CloseWaiting();
        Assert.False(tip.Object.Active);
    }

    [Fact]
    public void Answers_that_come_after_a_time_out_end_no_later_wait()
    {
        Network.ShowWaiting();
        Network.ShowWaiting();
        Network.StopWaiting();
        // These two closes belong to waits that StopWaiting has already ended, so they must not
        // push the count below zero.
        Network.CloseWaiting();
        Network.CloseWaiting();

        Network.ShowWaiting();
        Network.ShowWaiting();
        // Two opened and one closed leaves one wait, so the tip stays. Had the late closes
        // counted, the sum would be -1 and the tip hidden.
        Network.CloseWaiting();
        Assert.True(UI.Tip.GetBaseUI(UIType.Tip_Waiting)!.Object.Active);
    }
}
