/*
 * Tries the ways into a guild one after another: founding, applying, following a chat invitation
 * and claiming the seat of a master. Walk first takes the player out of the guild on the server
 * and signs in again, so that the client learns of it. Found, Ask and FollowInvitation each end
 * without a guild, which the next step needs. TakeSeat comes last because it leaves the player as
 * master of 万灯会.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A player without a guild founds and dissolves one, searches, asks, follows an invitation, and takes an absent master's seat.</summary>
sealed class GuildJoining : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Change(world => world.Guilds(Client.Me.PlayerID).Forget());
        guide.SignInAgain();
        Found(guide);
        Ask(guide);
        FollowInvitation(guide);
        TakeSeat(guide);
    }

    static GuildInfoListItem Row(Guide guide, string name) => guide.Cell<GuildInfoListItem>(name);

    static void Found(Guide guide)
    {
        guide.Tap("guild");
        guide.Tap("创建帮会");
        guide.Tap("立旗开帮");
        guide.ExpectMessage(App.Television ? "是否确认创建帮会" : "请输入帮会名称"); // On television a name is proposed.
        // Cancelling returns to the form, so both platforms go on with the same name and notice.
        if (App.Television)
            guide.Tap("取消");
        guide.Type("inputName", "芦花渡");
        guide.Type("inputNotice", "有船，有茶，还缺几个人。");
        guide.Tap("更换图标");
        guide.Tap(guide.Cell<GuildIconItem>(2));
        guide.Tap("确定");
        // Opens the icons a second time to see that the choice was kept: cell 2 must still be
        // marked.
        guide.Tap("更换图标");
        guide.Expect(guide.Cell<GuildIconItem>(2).goSelectedTag.Active);
        guide.Tap("确定");
        guide.Picture("Create");
        guide.Tap("立旗开帮");
        guide.Tap("创建");
        guide.Expect<GuildBoard>();

        guide.Tap("管理");
        guide.Tap("入帮申请");
        guide.Tap("全部拒绝");
        guide.ExpectText("没有人申请");
        guide.Tap("成员管理");
        // Dissolving goes through here because the founder is alone; with other members it is
        // refused.
        guide.Tap("解散帮会");
        guide.Tap("解散");
        guide.ExpectMessage("帮会解散成功");
        guide.Expect<MainUI>();
    }

    static void Ask(Guide guide)
    {
        guide.Tap("guild");
        guide.Tap("立即加入", within: Row(guide, "九霄阁"));
        guide.ExpectMessage("侠士等级不足");
        guide.Tap("申请加入");
        guide.ExpectText("已申请");
        guide.Picture("List");
        guide.Tap("青阙卫所");
        guide.Picture("Info");
        guide.Tap("确定");

        guide.Tap("查找帮会");
        guide.Type("labInput", "听雷");
        guide.Tap("搜索");
        guide.Picture("Search");
        guide.Tap("不可加入");
        guide.ExpectMessage("暂不招人");

        guide.Seconds(21);
        guide.Tap("加入帮会");
        guide.Expect<GuildBoard>();
        guide.Tap("成员");
        guide.Tap("退出帮会");
        guide.Tap("确定");
        guide.ExpectMessage("退出帮会成功");
    }

    static void FollowInvitation(Guide guide)
    {
        var other = guide.Another("阿福", grown: true);
        // 阿福 may already have a guild, and a second one is not founded then.
        if (other.Ask("Guild.GetMyGuildInfo")[0] is null)
            other.Ask("Guild.CreateGuild", "福来居", 103, "");
        // With approval needed, an application stays open until it is answered, which
        // AskAndBeRefused relies on.
        other.Ask("Guild.ChangeSetting", 103, (int)GuildJoinPolicy.NeedAccept, 15);
        guide.Tap("guild");
        // The name is asked from the server, since a guild he already had need not be called 福来居.
        var name = (string)other.Ask("Guild.GetMyGuildInfo")[0]!["Name"]!;
        AskAndBeRefused(guide, other, name);
        guide.Tap("查找帮会");
        guide.Type("labInput", name);
        guide.Tap("搜索");
        // The same round again, this time from the search results instead of the list.
        AskAndBeRefused(guide, other, name);
        // This application is left unanswered on purpose: the invitation has to work while it is
        // still open.
        guide.Tap("申请加入", within: Row(guide, name));
        guide.BackToCity();
        other.Ask("Guild.ChangeSetting", 103, (int)GuildJoinPolicy.EveryOne, 15);
        other.Ask("PublicChat.Send", new { Msg = "缺一个敲钟的", AttachInfo = new { Type = (int)ChatMsgType.GuildInvite } });
        guide.Tap(App.Television ? "lines" : "chatButton");
        // Picks the line by its sender. Rows without a message or a player give null and don't
        // match.
        guide.Tap("加入", within: guide.Cell<ChatItem>(row => row.chatMsg?.Player?.PlayerID == other.ID));
        guide.Expect<GuildBoard>();
        guide.Tap("管理");
        guide.Tap("退出帮会");
        guide.Tap("退出");
        guide.Expect(() => Client.Me.Guild == null);
    }

    static void AskAndBeRefused(Guide guide, OtherPlayer other, string name)
    {
        guide.Tap("申请加入", within: Row(guide, name));
        // Waits for the row to show the application before 阿福 refuses it, as there must be
        // something to refuse.
        guide.Find("已申请", within: Row(guide, name));
        other.Ask("Guild.RefuceJoin", Client.Me.PlayerID);
        guide.ExpectMessage("阿福拒绝加入");
    }

    static void TakeSeat(Guide guide)
    {
        guide.Tap("guild");
        // This guild admits at once, and that is needed, for the seat is claimed from the
        // management page of a member.
        guide.Tap("立即加入", within: Row(guide, "万灯会"));
        guide.Tap("管理");
        guide.Tap("申请帮主");
        guide.Tap("确定");
        guide.Expect<GuildBoard>();
        guide.ExpectText("我是帮主");
    }
}
