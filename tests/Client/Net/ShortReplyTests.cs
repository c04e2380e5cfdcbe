/*
 * Feeds client requests a reply with as little in it as the client must accept. A table pairs the
 * request name with the call that sends it and the reply text; the loop makes the call, checks
 * that a request is waiting, answers it and compares the name. The cases share one signed-in
 * client, so their order matters: a reply that clears a state has to come after the cases that use
 * that state. The assertions cover that a request was made and under which name, not what the
 * client shows afterwards.
 */
using GameClient;

namespace Tests;

/// <summary>Other servers may leave out what a reply need not hold, and have nothing to list.</summary>
public sealed class ShortReplyTests : SignedInTest
{
    /// <summary>
    /// Nothing is a result without any member, EmptyList a result whose only member is a list
    /// without entries. With the leading code they are sent as [0,[]] and [0,[[]]].
    /// </summary>
    const string Nothing = "[]", EmptyList = "[[]]";

    /// <summary>
    /// To add a request, add a row: its name as sent, the call, and the result without the leading
    /// 0. The name need not match the class that asks; Artifact.GetBattlePowerBoard, for one, is
    /// asked by the leaderboard. Campaign.HookReward has two rows because both a bare [] and empty
    /// lists must be accepted.
    /// </summary>
    [Fact]
    public void Every_request_takes_its_shortest_reply()
    {
        // Altar and stage are fetched once, so their rows work on the same objects throughout.
        // Other rows look up their object inside the lambda, when their turn comes.
        var altar = Client.Altar[2]!;
        var stage = Client.Campaign.GetNowHookCampaign()!;
        // Asked ahead of the table because the GetLimitHeroRank row uses LimitHeroInfo with "!"
        // and would fail on null.
        Client.LimitHero.QueryLimitHero(null);
        Client.WorldBoss.GetTeam(null);
        // Two orders in the table must be kept. GetLimitHeroRank stands before InitLimitHero,
        // which is answered with [null], and the rows that use Client.Me.Guild stand before
        // GetMyGuildInfo, answered with [null] as well.
        Serve();
        (string Request, Action Ask, string Reply)[] cases =
        [
            ("Activity.QueryActivity", () => Client.Activity.QueryActivity(null), "[{},{}]"),
            ("ActivityShop.QueryShop", () => Client.ActivityShop.QueryShop(null), "[{}]"),
            ("Altar.GetFreeState", () => altar.GetFreeState(null), "[0,0,0]"),
            ("Altar.FreeCall", () => altar.FreeCall(null), "[0,0,[10200,50],[]]"),
            ("Altar.Call_1", () => altar.Call_1(null), "[18000,[10200,50],[]]"),
            ("Altar.Call_10", () => altar.Call_10(null), "[17000,[[10200,50]],[]]"),
            ("Arena.GetBattleLog", () => Client.Arena.GetBattleLog(null), EmptyList),
            ("Arena.GetEnemy", () => Client.Arena.GetEnemy(null), EmptyList),
            ("Buff.UpdateBuff", () => Client.Buff.UpdateBuff(default, null), EmptyList),
            ("BulletScreen.GetMsg", () => Client.BulletScreen.GetMsg(1001, (_, _) => { }), EmptyList),
            ("Campaign.HookReward", () => Client.Campaign.GetHookReward(0, (_, _, _) => { }), Nothing),
            ("Campaign.HookReward", () => Client.Campaign.GetHookReward(0, (_, _, _) => { }), "[[],[],0]"),
            ("Campaign.SpeedUp", () => stage.SpeedUp(1, null), "[5,0,0,0,0,0,0,[],[],0]"),
            ("Campaign.RefreshOnlineReward", () => Client.Campaign.RefreshOnlineReward(null), "[[],0]"),
            ("Friend.Find", () => Client.Friend.FindFriend("x", (_, _) => { }), EmptyList),
            ("Friend.GetLog", () => Client.Friend.GetFriendLog((_, _) => { }), EmptyList),
            ("Friend.GetMyFriends", () => Client.Friend.InitMyFriends(true, null), "[[],[]]"),
            ("Friend.GetMyBlackFriends", () => Client.Friend.InitMyBlackFriends(true, null), EmptyList),
            ("Glory.GetState", () => Client.Glory.RefreshInfo(null), "[1,0,0,0,0,[]]"),
            ("Glory.GetBattleLog", () => Client.Glory.GetBattleLog(null), EmptyList),
            ("Glory.GetLeaderBoard", () => Client.Glory.GetLeaderBoard(null), "[0,[]]"),
            ("Guild.GetLeaderBoard", () => Client.Guild.GetLeaderBoard((_, _) => { }), EmptyList),
            ("Guild.GetEventLog", () => Client.Me.Guild!.GetEventLog(null), EmptyList),
            ("Guild.GetRequestJoinList", () => Client.Me.Guild!.GetRequestJoinList(null), EmptyList),
            ("Guild.GetMyGuildInfo", () => Client.Guild.GetMyGuildInfo(null), "[null]"),
            ("Guild.FindGuildList", () => Client.Guild.FindGuildList((_, _) => { }), EmptyList),
            ("Hero.Defuse", () => Client.Hero.Defuse([], null), "[0,[]]"),
            ("Invite.GetState", () => Client.Invite.GetState(null), "[\"code\"]"),
            ("LimitTimeTask.UpdateInfo", () => Client.LimitTimeTask.UpdateInfo(null), "[null,null]"),
            ("Mail.FetchMailList", () => Client.Mailbox.FetchMailList(null), EmptyList),
            ("Mall.GetMallBroadcast", () => Client.Mall.GetMallBroadcast(default, 1, null), EmptyList),
            ("Mall.GetLimitHeroRank", () => Client.LimitHero.LimitHeroInfo!.GetLimitHeroRank(null), EmptyList),
            ("Mall.InitLimitHero", () => Client.LimitHero.QueryLimitHero(null), "[null]"),
            ("Mall.InitLuckyOne", () => Client.Mall.QueryLuckyOne(null), "[null]"),
            ("Mall.QueryPackage", () => Client.Mall.QueryPackage(false, null), "[{},{}]"),
            ("Mine.GetLog", () => Client.Mine.GetLog(null), EmptyList),
            ("Mine.InitInfo", () => Client.Mine.InitInfo(1, 1, null), "[{},{}]"),
            ("Pay.RequestOrder", () => Client.IAP[101]!.RequestOrder((_, _) => { }), "[\"number\",6]"),
            ("Mall.RequestPackageOrder", () => Client.IAP.RequestOrder("Mall", "RequestPackageOrder", [1], "", (_, _) => { }), "[101,\"number\",6]"),
            ("Player.ChangeName", () => Client.Me.Rename("晓晓", null), Nothing),
            ("Player.GetLeaderBoard", () => Client.Leaderboard.GetPlayerLevelLeaderBoard(null), "[0,[]]"),
            ("Player.GetLevelUpReward", () => Client.Me.GetLevelUpReward((_, _, _, _) => { }), "[false]"),
            ("Artifact.GetBattlePowerBoard", () => Client.Leaderboard.GetArtifactBattlePowerRank(null), "[0,[]]"),
            ("GuildCampaign.GetTeamLeaderBoard", () => Client.Leaderboard.GetTeamDamageLeaderBoard(null), "[0,[]]"),
            ("Immortal.GetHonourBoard", () => Client.Leaderboard.GetImmortalRank(null), EmptyList),
            ("Officer.GetOfficerBoard", () => Client.Leaderboard.GetOfficerRank(null), EmptyList),
            ("Officer.GetJudgeComboRank", () => Client.Leaderboard.GetJudgeComboRank(null), EmptyList),
            ("DevotionValue.GetDevotionValueBoard", () => Client.DevotionValue.GetDevotionValueBoard(null), EmptyList),
            ("PrivateChat.GetMsg", () => Client.Chat.PrivateChat.GetMsg(null), EmptyList),
            ("PublicChat.GetMsg", () => Client.Chat.PublicChat.GetMsg(null), EmptyList),
            ("Shop.GetShopItem", () => Client.Shop[1]!.GetShopItem((_, _) => { }), "[[],0,0]"),
            ("SignIn.GetData", () => Client.SignIn.RefreshSignIn(null), Nothing),
            ("Trial.Refresh", () => Client.Trial[2033]!.RefreshInfo(null), "[{}]"),
            ("Trumpet.GetNowMsg", () => Client.Chat.Trumpet.GetNowMsg(null), EmptyList),
            ("Trumpet.GetHistoryMsg", () => Client.Chat.Trumpet.GetHistoryMsg(null), EmptyList),
            ("Turn.GetTurn", () => Client.Turntable.GetTurntable(null), "[null,0]"),
            ("WorldBoss.Enter", () => Client.WorldBoss[1]!.Enter(null), "[0,0,null]"),
        ];
        foreach (var (request, ask, reply) in cases)
        {
            ask();
            // The predicate accepts any pack, so null means that the call returned without sending
            // anything. The message names the row, which a bare failure inside the loop would not.
            Assert.True(Client.DataPack.FindPack(_ => true) is not null, $"{request} was not asked");
            // The 0 in front is the code for success. The space after the name matters:
            // "Altar.Call_10" also starts with "Altar.Call_1", but not with "Altar.Call_1 ".
            Assert.StartsWith(request + " ", Answer($"[0,{reply}]"));
            // Run again after the answer, so that the next row starts as the first one did.
            Serve();
        }
    }
}
