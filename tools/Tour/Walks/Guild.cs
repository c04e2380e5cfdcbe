/*
 * Plays one session of a guild master through the guild screens, in a fixed order in which a step
 * starts on the screen where the one before it ended. Walk brings in a second player, 阿福, whose
 * server requests supply the other side: an application, a chat line and a change of master. Later
 * steps lean on earlier ones. Members saves the invitation that Talk expects in the chat, Requests
 * lets in the player whom HandOver promotes, and Settings opens the guild for the visitor of
 * SeeGuest. HandOver has to stay last, because it ends with the player expelled.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Leads a guild: takes the salary, devotes, answers requests, changes duties and settings, talks, and hands it over.</summary>
sealed class Guild : IFeature
{
    public void Walk(Guide guide)
    {
        var other = guide.Another("阿福", grown: true);
        guide.Tap("guild");
        guide.Expect<GuildBoard>();
        guide.Picture("Hall");
        Salary(guide);
        Devotion(guide);
        Members(guide);
        Requests(guide, other);
        Duties(guide);
        Settings(guide);
        SeeGuest(guide);
        guide.Tap("日志");
        // The log has this entry because Settings saved a new notice, so it is read after that
        // step.
        guide.ExpectText("更改了公告");
        guide.Picture("Log");
        guide.BackToCity();
        guide.Screen("Station", GuildStationBoard.Show, UI.Dialog.CloseUI);
        Ranking(guide);
        Talk(guide, other);
        HandOver(guide, other);
    }

    /// <summary>
    /// Lets two seconds pass before going back, and leaves the caller on the screen below the
    /// dialog.
    /// </summary>
    static void CloseGain(Guide guide)
    {
        guide.Expect<GetItemDialog>();
        guide.Seconds(2);
        guide.Back();
    }

    static void Salary(Guide guide)
    {
        guide.Tap("rules");
        guide.Back();
        // One button, three outcomes: the refused request pays nothing, the second tap pays and
        // opens the gains, and the third is told that today's salary is taken.
        guide.RefuseNext("Guild.GetDailyReward");
        guide.Tap("领取俸禄");
        guide.Tap("领取俸禄");
        CloseGain(guide);
        guide.Tap("领取俸禄");
        guide.ExpectMessage("今日俸禄已领取");
        guide.Expect(!Client.Guild.DailyRewardMark.IsNotify);
        guide.Tap("帮会商店");
        guide.Expect(() => UI.Dialog.CurrentMenu == UIType.Menu_Store);
        // The sell dialog may lie over the store and then needs a Back of its own. Without the
        // check, the second Back would leave the guild board as well.
        if (guide.IsOpen<SellGoldItemDialog>())
            guide.Back();
        guide.Back();
    }

    static void Devotion(Guide guide)
    {
        // Before the devotion the chest only lists its rewards. The same tap pays them out
        // afterwards, and once more it reports that they are taken.
        TapChest(1);
        guide.Expect<TaskRewardListDialog>();
        guide.Back();

        guide.Tap("捐献");
        var dialog = guide.Expect<GuildDevotionDialog>();
        foreach (var slot in dialog.DevotionItemList)
        {
            guide.Tap(slot);
            guide.Tap(guide.Cell<BaseLoopListItem>(0));
            // Only some items ask for an amount, so the confirmation depends on the dialog being
            // there.
            if (guide.IsOpen<CustomAmountSelectItemDialog>())
                guide.Tap("确定");
        }
        guide.Tap("slot2");
        guide.Picture("Devotion");
        guide.Tap("devote");
        guide.ExpectText("提交次数: 3/5");
        guide.Back();

        TapChest(1);
        CloseGain(guide);
        TapChest(1);
        guide.ExpectMessage("已领取该奖励");

        // Finds the chest by its own index and not by its position among the cells.
        void TapChest(int index) => guide.Tap(guide.Cell<TeamCampRewardItem>(chest => chest.index == index));
    }

    static void Members(Guide guide)
    {
        guide.Tap("成员");
        guide.Expect<GuildMemberBoard>();
        guide.Picture("Members");
        guide.Tap("芦花深处");
        guide.ExpectText("（长老）");
        guide.Tap("私聊"); // The chat brings the purse along, which this board doesn't have.
        guide.ExpectFocus("message");
        guide.Back();
        guide.Tap("修改邀请");
        guide.Type("InputField", "来 晓钟楼 吃早饭");
        guide.Picture("Invitation");
        guide.Tap("确定");
        // The spaces typed above are gone from the saved text: "来 晓钟楼 吃早饭" becomes "来晓钟楼吃早饭".
        guide.Expect(() => Client.Me.Guild!.Invition == "来晓钟楼吃早饭");
    }

    static void Requests(Guide guide, OtherPlayer other)
    {
        guide.Tap("管理");
        guide.Tap("入帮申请");
        // The guild must still ask for approval here. Once Settings has opened it, the same
        // request lets a player in at once and leaves nothing to answer.
        other.Ask("Guild.RequestJoinGuild", Client.Me.Guild!.ID);
        guide.ExpectMessage("申请加入您的帮会");
        guide.Cover();
        guide.Tap("拒绝", within: guide.Cell<GuildApplyRecordItem>("九霄闲人"));
        guide.Tap("确定");
        guide.Tap("同意", within: guide.Cell<GuildApplyRecordItem>("阿福"));
        guide.Picture("Question");
        guide.Tap("确定");
        guide.ExpectText("已同意");
        guide.Picture("Requests");
        // One applicant is refused and one accepted by hand; this takes the rest, so that the list
        // is empty and the reminder goes out.
        guide.Tap("全部同意");
        guide.ExpectText("没有人申请");
        guide.Expect(!Client.Guild.NewRequestMark.IsNotify);
    }

    static void Duties(Guide guide)
    {
        guide.Tap("成员管理");
        guide.ExpectText("帮会成员：14/20");
        guide.Picture("Manage");
        // Refused while others are members, so the guild survives for the steps that follow.
        guide.Tap("解散帮会");
        guide.ExpectMessage("还有其他成员");
        // The member is picked once, and promotion, demotion and expulsion follow on the same
        // selection. The expulsion takes the count from 14 to 13.
        guide.Tap(guide.Cell<GuildMemberManageItem>("晓钟守望"));
        guide.Picture("Post");
        guide.Tap("升为长老");
        guide.Tap("确定");
        guide.Tap("降为帮众");
        guide.Tap("确定");
        guide.Tap("请离帮会");
        guide.Tap("确定");
        guide.ExpectText("帮会成员：13/20");
    }

    static void Settings(Guide guide)
    {
        guide.Tap("帮会设置");
        guide.Tap("更换图标");
        // Waits until the list has marked the present icon before another one is picked.
        guide.Expect(() => GuildIconDialog.instance!.looplistIcon.GetItemList().Any(static cell => ((GuildIconItem)cell).goSelectedTag.Active));
        guide.Tap(guide.Cell<GuildIconItem>(6));
        guide.Picture("Icons");
        guide.Tap("确定");
        guide.Tap("policyDown");
        guide.Tap("levelUp");
        guide.Type("inputName", "晨钟 楼");
        guide.Picture("Settings");
        guide.Tap("保存设置");
        guide.Tap("确定");
        // Again the space is dropped, "晨钟 楼" to "晨钟楼". Policy and level come from a single tap
        // each, so both expected values depend on what the guild had before.
        guide.Expect(() => Client.Me.Guild is { Name: "晨钟楼", JoinPolicy: GuildJoinPolicy.EveryOne, RequireLevel: 16 });

        guide.Tap("修改公告");
        guide.Type("inputNotice", "明早有芦花糕，来晚了就没有了。");
        guide.Picture("Notice");
        guide.Tap("保存公告");
        guide.ExpectMessage("公告修改成功");
    }

    /// <summary>Somebody enters the open guild and leaves it again.</summary>
    static void SeeGuest(Guide guide)
    {
        var guest = guide.Another("阿禄", grown: true);
        // Clears a membership the guest may still have, so that the request below comes from a
        // player without a guild.
        guest.Try("Guild.LeaveGuild");
        guest.Ask("Guild.RequestJoinGuild", Client.Me.Guild!.ID);
        guide.ExpectMessage("阿禄加入了帮会");
        guest.Ask("Guild.LeaveGuild");
        guide.ExpectMessage("阿禄离开了帮会");
    }

    static void Ranking(Guide guide)
    {
        guide.Tap("排行榜");
        // Looks in the tabs only, so that the same word elsewhere on the screen isn't hit.
        guide.Tap("帮会", within: guide.Find("tabs"));
        guide.Picture("Ranking");
        guide.Tap(guide.Cell<GuildRankingItem>("万灯会"));
        guide.Expect<GuildInfoTipDialog>();
        guide.BackToCity();
    }

    static void Talk(Guide guide, OtherPlayer other)
    {
        other.Ask("GuildChat.Send", new { Msg = "新人报到" });
        // The line arrives while the chat is closed, which must light the mark. Opening the guild
        // tab has to put the guild's own mark out.
        guide.Expect(Client.Chat.NotifyMark.IsNotify);
        guide.Tap(App.Television ? "lines" : "chatButton");
        guide.Tap("guildTab");
        guide.ExpectText("新人报到");
        guide.Expect(!Client.Chat.GuildChat.NotifyMark.IsNotify);
        guide.Type("message", "欢迎，早饭管够");
        guide.Tap("发送");
        guide.ExpectText("欢迎，早饭管够");
        guide.Picture("Chat");
        guide.Tap("worldTab");
        guide.Tap("attach");
        guide.Tap("帮会邀请");
        // This is the invitation saved in Members, without its spaces.
        guide.ExpectText("来晓钟楼吃早饭");
        guide.BackToCity();
    }

    /// <summary>The new master then demotes and expels the player, who has a guild menu open.</summary>
    static void HandOver(Guide guide, OtherPlayer other)
    {
        guide.Tap("guild");
        guide.Tap("管理");
        guide.Tap(guide.Cell<GuildMemberManageItem>("阿福"));
        guide.Tap("升为长老");
        guide.Tap("确定");
        // The guild changes hands three times: to 阿福, back through his request, and to him again.
        // The last transfer leaves the player without the rights that the settings ask for.
        guide.Tap("转让帮主");
        guide.Tap("确定");
        guide.ExpectClosed<GuildManageBoard>();
        other.Ask("Guild.ChangeMaster", Client.Me.PlayerID);
        guide.ExpectText("我是帮主");
        guide.Tap("管理");
        guide.Tap(guide.Cell<GuildMemberManageItem>("阿福"));
        guide.Tap("转让帮主");
        guide.Tap("确定");
        guide.Tap("管理");
        guide.Tap("帮会设置");
        guide.ExpectMessage("需要更高权限");

        // The demotion comes from the other side while the menu is open, so the new duty has to
        // appear without the player doing anything.
        other.Ask("Guild.ChangeDuty", Client.Me.PlayerID, (int)GuildDuty.Member);
        guide.ExpectText("我是帮众");
        guide.Tap("申请帮主");
        // Both questions are cancelled, so the player is still a plain member when the expulsion
        // comes.
        guide.Tap("取消");
        guide.ExpectNoText("没有人申请");
        guide.Tap("成员管理");
        guide.Tap("退出帮会");
        guide.Tap("取消");
        // Opens a member's entry first, so that the expulsion has to clear it away and lead to the
        // board for players without a guild.
        guide.Tap(guide.Cell<GuildMemberManageItem>("阿福"));
        other.Ask("Guild.KickoutMember", Client.Me.PlayerID);
        guide.Expect<GuildJoinBoard>();
        guide.Back();
        guide.Expect<MainUI>();
    }
}
