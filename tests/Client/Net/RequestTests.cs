/*
 * Tests how DataPack sends requests to a game server and what becomes of them when the answer is
 * an error, comes late or never comes because the line breaks. Add queues a request whose end
 * lands in results. The server keeps what it received in Heard, as id, action and first parameter,
 * such as "2 Delay 1"; ids start at 0 on a new line. Most tests wait on these two lists and then
 * look at NoticeTip.TipDatas, which holds the questions put to the player.
 */
using GameClient;
using GameUI;
using Tz4;
using ZorvPlugin.Common;
using ZorvPlugin.Pack;

namespace Tests;

public class RequestTests : ClientTest
{
    readonly GameServer server;
    readonly List<string> lines = [], events = [];
    readonly List<bool> results = [];

    public RequestTests()
    {
        // Both ends must agree on encryption, so the server takes the client's setting.
        var config = new PackConfig { IsEncrypt = Client.Config.IsPackEncrypt };
        server = new(config);
        Client.Config.IsInReview = false;
        Client.Login.InitLogin();
        // Server, user and token are in place before InitPack, as a sign-in would have left them.
        Client.Network.NowServer = new() { URL = config.PackURL, UUID = "12" };
        Client.Login.Info.UserID = 7;
        Client.Login.Info.Token = "secret";
        Client.Config.IsLogEnable = true;
        Client.DataPack.InitPack();
        Log.Written += line => lines.Add(line.Text);
        Client.EventMgr.AddListener(EventEnum.AllEvent, (type, _) => events.Add(type.ToString()));
    }

    void Add(string action) => Client.DataPack.AddPack(new() { M = "Test", A = action, P = [1], OnDone = results.Add });

    [Fact]
    public void Features_hear_how_their_requests_end()
    {
        Add("Do");
        Add("Refuse");
        Add("Delay");
        // Two and not three: Delay gets no answer in time.
        Until(() => results.Count == 2);
        Assert.Equal([true, false], results);
        Assert.Equal("[Client] Pack(1)[Test.Refuse] P=[1] Error! 305:no\nResponse=[305,[1,\"no\",\"no\"]]", TakeError());
        Assert.Equal("no", UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!.labTipText.Value);
        // One frame of 21 seconds exceeds the time a request may take, which saves waiting for it.
        GameLoop.RunFrame(21);
        Assert.Contains("1001", TakeError());
        // The request hasn't ended yet: its outcome is open until the player answers the question.
        Assert.Equal(2, results.Count);
        Assert.Equal(ErrorCode.NET_CONNECT_ERROR.Info, Assert.Single(NoticeTip.TipDatas).Content);
        NoticeTip.TipDatas[0].OkAction!();
        Until(() => server.Heard.Count == 4);
        // The retry keeps its id, 2, and isn't sent as a new request.
        Assert.Equal("2 Delay 1", server.Heard.Last());
        Assert.Equal(["System_PackOnRequest", "System_PackOnRequest", "System_PackOnRequest", "System_WsClientConnected",
            "System_PackOnResponse", "System_PackOnResponse", "System_PackOnResponse", "System_PackOnRequest"], events);
    }

    [Theory]
    [InlineData("Do", false, PackResult.Done, 1)]
    [InlineData("Refuse", false, PackResult.Refused, 1)]
    [InlineData("Delay", false, PackResult.Lost, 1)]
    [InlineData("Mumble", false, PackResult.Lost, 1)]
    [InlineData("Blink", false, PackResult.Lost, 1)]
    [InlineData("Blink", true, PackResult.Done, 2)]
    public void A_silent_request_ends_once_and_asks_nobody(string action, bool mustArrive, PackResult expected, int timesSent)
    {
        var ends = new List<PackResult>();
        // NotShowWating makes the request silent: a failure ends it without a question. Only with
        // MustArrive is it sent again after the line broke, hence two sendings in that row.
        Client.DataPack.AddPack(new()
        {
            M = "Test", A = action, P = [1], NotShowWating = true, MustArrive = mustArrive,
            CallBack = pack => ends.Add(pack.Result), OnDone = results.Add,
        });
        Client.DataPack.AddCallBack(results.Add);
        Until(() => server.Heard.Count == timesSent);
        // Lost requests end by a time limit, so larger time steps are taken for them.
        Until(() => ends.Count > 0, expected == PackResult.Lost ? .05f : .001f);
        // 500 frames of .05 seconds make 25 seconds, time enough for a second end or another
        // sending to show up.
        Frames(25 * 20, .05f);
        IgnoreErrors();
        Assert.Equal([expected], ends);
        // Two entries, because OnDone and the callback added to the queue both report the same
        // outcome.
        Assert.Equal([expected == PackResult.Done, expected == PackResult.Done], results);
        Assert.Equal(timesSent, server.Heard.Count);
        Assert.Empty(NoticeTip.TipDatas);
    }

    [Fact]
    public void An_answer_reaches_the_model_although_the_screen_that_asked_is_gone()
    {
        var screen = new SceneObject("Screen").Add<SystemTimer>();
        var applied = 0;
        // The owner is destroyed before the answer comes. Its request still applies the data, but
        // doesn't report its end to results: two applied, one result.
        Client.DataPack.Request("Test", "Do", [1], _ => applied++, results.Add, owner: screen);
        Client.DataPack.Request("Test", "Do", [1], _ => applied++, results.Add);
        screen.Object.DestroyNow();
        Until(() => results.Count == 1);
        Assert.Equal(2, applied);
    }

    [Fact]
    public void A_retry_sends_nothing_that_a_new_line_has_already_carried()
    {
        Add("Blink");
        Add("Do");
        Until(() => !Client.DataPack.Inited && server.Heard.Count == 1);
        Until(() => NoticeTip.TipDatas.Count == 1, .05f);
        TakeError();
        var retry = NoticeTip.TipDatas[0];
        NoticeTip.Close();
        // Closing the notice doesn't discard a question on which requests depend.
        Assert.Contains(retry, NoticeTip.TipDatas);
        retry.OkAction!();
        // Pressing OK again, even after the requests are done, must not send anything more.
        retry.OkAction();
        Until(() => results.Count == 2);
        retry.OkAction();
        Add("Do");
        Until(() => results.Count == 3);
        // Blink went out twice, once before the break and once by the retry. Do was sent once on
        // the new line, and the last request got the next id, 2. The list is sorted because the
        // order doesn't matter here.
        Assert.Equal(["0 Blink 1", "0 Blink 1", "1 Do 1", "2 Do 1"], server.Heard.Order());
    }

    [Fact]
    public void One_question_stands_for_all_requests_that_are_cut_off()
    {
        Add("Blink");
        Add("Blink");
        Until(() => server.Heard.Count == 2 && !Client.DataPack.Inited, .05f);
        TakeError();
        TakeError();
        // Two errors but one question, whose OK sends both requests again in their order and with
        // their ids.
        Assert.Single(NoticeTip.TipDatas).OkAction!();
        Until(() => results.Count == 2);
        Assert.Equal(["0 Blink 1", "1 Blink 1", "0 Blink 1", "1 Blink 1"], server.Heard);
    }

    [Fact]
    public void On_a_new_line_a_player_whose_game_is_starting_signs_in_again_before_all_else()
    {
        // With a state set, the game counts as starting, so each new line begins with ReConnect.
        // It takes id 0 and moves Do to 1.
        Client.SetInfoJson([]);
        Add("Do");
        Until(() => results.Count == 1);
        Assert.Equal(["0 ReConnect 12", "1 Do 1"], server.Heard);
        Assert.DoesNotContain(lines, line => line.Contains("secret"));

        Add("SignOut");
        Until(() => !Client.DataPack.Inited);
        Add("Do");
        Until(() => results.Count == 2);
        // After SignOut the new line starts directly with the request, without ReConnect.
        Assert.Equal("0 Do 1", server.Heard.Last());
    }

    [Fact]
    public void What_the_game_asks_on_a_new_line_ends_with_it()
    {
        Client.SetInfoJson([]);
        var opened = 0;
        Client.EventMgr.AddListener(EventEnum.System_WsClientConnected, (_, _) =>
        {
            // The first two lines are cut by the server, the third holds.
            Add(++opened < 3 ? "Cut" : "Do");
            Add("Refuse");
        });
        Add("Push");
        // Push makes one result, and each of the three lines adds two, which gives 7. Refuse is
        // heard once, because on the first two lines it ended with the line instead of moving to
        // the next.
        Until(() => results.Count == 7, .05f);
        IgnoreErrors();
        Assert.Equal(["ReConnect", "Push", "Cut", "ReConnect", "Cut", "ReConnect", "Do", "Refuse"], server.Heard.Select(request => request.Split(' ')[1]));
        Assert.Empty(NoticeTip.TipDatas);
    }

    [Fact]
    public void A_player_without_a_state_is_asked_to_try_again()
    {
        Client.Network.DoLoginGameServer(success => results.Add(success));
        Until(() => NoticeTip.TipDatas.Count > 0);
        Assert.Equal(ErrorCode.NET_MSG_ERROR.Info, NoticeTip.TipDatas[0].Content);
        Assert.Contains("1002", TakeError());
        NoticeTip.TipDatas[0].OkAction!();
        Until(() => server.Heard.Count(request => request.Contains("Login")) == 2);
        // Being asked again isn't an end, so the callback hasn't been called.
        Assert.Empty(results);
        Until(() => NoticeTip.TipDatas.Count > 1);
        TakeError();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }
}
