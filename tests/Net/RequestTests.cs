/*
 * Checks what becomes of the client's requests when they are answered, refused, lost or sent after
 * a sign-out. The constructor starts a GameServer, points the client at it and records log lines
 * and events, while the callbacks of the requests fill results. The client moves only when a test
 * runs frames, either through Until or with one long frame that makes a request time out. The
 * server's Heard shows what arrived as number, action and argument, such as "2 Delay 1".
 */
using System.Diagnostics;
using GameClient;
using GameUI;
using ZorvPlugin.Common;
using ZorvPlugin.Pack;

namespace Tests;

public class RequestTests : ClientTest
{
    readonly GameServer server;
    readonly List<string> lines = [], events = [];
    /// <summary>
    /// True for a request that was answered well, false for a refused one, in the order in which
    /// the callbacks came.
    /// </summary>
    readonly List<bool> results = [];

    public RequestTests()
    {
        var config = new PackConfig { IsEncrypt = Client.Config.IsPackEncrypt };
        server = new(config);
        Client.Config.IsInReview = false;
        Client.Login.InitLogin();
        Client.Network.NowServer = new() { URL = config.PackURL, UUID = "12" };
        Client.Login.Info.UserID = 7;
        // A word that a test can look for in the log, where it must not appear.
        Client.Login.Info.Token = "secret";
        Client.Config.IsLogEnable = true;
        Client.DataPack.InitPack();
        Log.Written += line => lines.Add(line.Text);
        Client.EventMgr.AddListener(EventEnum.AllEvent, (type, _) => events.Add(type.ToString()));
    }

    void Add(string action) => Client.DataPack.AddPack(new() { M = "Test", A = action, P = [1], OnDone = results.Add });

    /// <summary>
    /// Runs short frames until the condition holds, so that waiting hardly moves the game's time,
    /// and sleeps in between to let the server work. After 20 real seconds it fails and shows the
    /// log.
    /// </summary>
    void Until(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 20, string.Join('\n', lines));
            GameLoop.RunFrame(.001f);
        }
    }

    [Fact]
    public void Features_hear_how_their_requests_end()
    {
        Add("Do");
        Add("Refuse");
        Add("Delay");
        // Delay gets no answer, so only two of the three results can come.
        Until(() => results.Count == 2);
        Assert.Equal([true, false], results);
        Assert.Equal("[Client] Pack(1)[Test.Refuse] P=[1] Error! 305:no\nResponse=[305,[1,\"no\",\"no\"]]", TakeError());
        Assert.Equal("no", UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!.labTipText.Value);
        // One frame of 21 seconds is enough for the waiting request to time out.
        GameLoop.RunFrame(21);
        Assert.Contains("1001", TakeError());
        // The callback of the lost request stays silent, since the player is first asked whether
        // to try again.
        Assert.Equal(2, results.Count);
        Assert.Equal(ErrorCode.NET_CONNECT_ERROR.Info, Assert.Single(NoticeTip.TipDatas).Content);
        NoticeTip.TipDatas[0].OkAction!();
        // The fourth message is Delay once more, under its old number 2.
        Until(() => server.Heard.Count == 4);
        Assert.Equal("2 Delay 1", server.Heard.Last());
        // There are three responses for two results, so the timeout raises the event too. The last
        // request is the retry.
        Assert.Equal(["System_PackOnRequest", "System_PackOnRequest", "System_PackOnRequest", "System_WsClientConnected",
            "System_PackOnResponse", "System_PackOnResponse", "System_PackOnResponse", "System_PackOnRequest"], events);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lost_silent_request_is_dropped_unless_it_offers_a_retry(bool offersRetry)
    {
        Client.DataPack.Request("Test", "Delay", [1], onDone: results.Add, silent: true, offersRetry: offersRetry);
        Until(() => server.Heard.Count == 1);
        GameLoop.RunFrame(21);
        Assert.Contains("1001", TakeError());
        Assert.Empty(results);
        // With a retry there is exactly one notice. The callback stays silent in both cases.
        Assert.Equal(offersRetry, NoticeTip.TipDatas.Count == 1);
    }

    [Fact]
    public void In_the_game_the_account_signs_in_again_before_all_else()
    {
        // This makes the client sign in again by itself: ReConnect goes out as number 0, before
        // the request that was added.
        Client.Inited = true;
        Add("Do");
        Until(() => results.Count == 1);
        Assert.Equal(["0 ReConnect 12", "1 Do 1"], server.Heard);
        Assert.DoesNotContain(lines, line => line.Contains("secret"));

        Add("SignOut");
        Until(() => !Client.DataPack.Inited);
        Add("Do");
        Until(() => results.Count == 2);
        // Number 0 shows that the count began anew and that nothing was sent ahead of this
        // request.
        Assert.Equal("0 Do 1", server.Heard.Last());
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
        // Even after the second attempt the caller has heard nothing, neither success nor failure.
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
