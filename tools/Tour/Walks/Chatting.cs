/*
 * Plays the chat screens through in one fixed order, with 阿福, the second player, sending the lines
 * that must arrive. The steps hand open screens and sent messages on to each other: Strip ends
 * with WorldChat open, Card looks for the line that 阿福 sent in Strip, and its last tap, 私聊, opens
 * the PersonalChat that Private expects. Moving a step therefore breaks those after it.
 * App.Television chooses between touch steps and steps with the remote control's focus and keys.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

/// <summary>World chat, attachments, the player card, private chat and the chat strip, with a second player who answers.</summary>
sealed class Chatting : IFeature
{
    public void Walk(Guide guide)
    {
        var other = guide.Another("阿福", grown: true);
        Strip(guide, other);
        World(guide, other);
        Attachments(guide);
        Card(guide);
        Private(guide, other);

        guide.Tap("系统");
        guide.ExpectText("满城灯火");
        guide.Picture("System");
        guide.Back();
        guide.ExpectClosed<ChatBoard>();

        // 阿福 has blacklisted this player in Private, yet his own message still arrives. With the
        // chat board closed it comes as a notice, in which the code \19 reads [表情].
        other.Ask("PrivateChat.Send", Client.Me.PlayerID, Message(@"带上茶\19"));
        guide.ExpectMessage("带上茶[表情]");
    }

    static JsonObject Message(string text) => new() { ["Msg"] = text };

    /// <summary>
    /// Skips the pause that the public channel demands between two messages. World shows what
    /// happens without it: a second message sent at once is answered with 秒后发言.
    /// </summary>
    static void WaitOutInterval(Guide guide) => guide.Skip(TimeSpan.FromSeconds(PublicChat.interval));

    static void Strip(Guide guide, OtherPlayer other)
    {
        other.Ask("PublicChat.Send", Message("有人一起去秘境吗"));
        guide.ExpectText("有人一起去秘境吗");
        if (!App.Television)
            guide.Tap("newestLine");
        guide.Picture("City");
        if (!App.Television)
        {
            guide.Drag("chatButton", -750, -600);
            guide.Picture("MovedButton");
            guide.Tap("newestLine");
        }
        guide.Tap("stripResize");
        guide.Picture("Strip");
        guide.Tap("stripResize");

        guide.Tap("stripSettings");
        guide.Tap("worldToggle");
        guide.Picture("Settings");
        guide.Back();
        guide.ExpectNoText("有人一起去秘境吗");
        // The same toggle a second time brings the world channel back, so that the setting does
        // not carry over into the steps that follow.
        guide.Tap("stripSettings");
        guide.Tap("worldToggle");
        guide.Back();
        guide.Tap(App.Television ? "lines" : "chatButton");
        guide.Expect<WorldChat>();
        // With touch, the step ends here with WorldChat open. The rest tries the Return and Escape
        // keys, and must leave the same board open.
        if (!App.Television)
            return;
        FocusManager.Ins.Focus(guide.Cell<ChatMessageStop>(stop => stop.Object.GetAllBelow<Text>().Exists(text => text.Value.Contains("有人一起去秘境吗"))));
        guide.Seconds(1);
        guide.Press(Key.Return);
        guide.Expect<ChatPlayerInfoDialog>();
        guide.Back();
        FocusManager.Ins.Focus(guide.Find("message")!.Get<FocusItem>()!);
        guide.Press(Key.Return);
        guide.Expect(() => guide.Find("message")!.Get<TextInput>()!.Editing);
        guide.Press(Key.Escape); // It only ends the typing.
        // The pause gives the board time to close if it had taken the Escape key for itself; the
        // check after it would then fail.
        guide.Seconds(1);
        guide.Expect<WorldChat>();
    }

    static void World(Guide guide, OtherPlayer other)
    {
        // Nothing has been typed yet, so this is the attempt to send an empty message.
        guide.Tap("发送");
        guide.ExpectMessage("发送的内容为空");
        // The space is dropped and the chosen emoji is added as its code: "算我 一个" and emoji2
        // become "算我一个\2".
        guide.Type("message", "算我 一个");
        guide.Tap("insertEmoji");
        guide.Tap("emoji2");
        guide.Picture("InsertEmoji");
        guide.Tap("发送");
        guide.ExpectText(@"算我一个\2");
        // Sent straight after the last message, with no wait between, to meet the refusal.
        guide.Type("message", "等等我");
        guide.Tap("发送");
        guide.ExpectMessage("秒后发言");

        WaitOutInterval(guide);
        // Size markup, the code \999 and 40 characters without a break in one message. No text is
        // checked here; the picture shows how the line is laid out.
        other.Ask("PublicChat.Send", Message(@"<size=200>好大的字</size>\999" + new string('长', 40)));
        guide.Picture("World");
        if (App.Television)
            ReadWhileOthersTalk(guide, other);
    }

    /// <summary>The list goes on, but not past the message that the remote control is on.</summary>
    static void ReadWhileOthersTalk(Guide guide, OtherPlayer other)
    {
        // Moves the focus up until it rests on a chat message. The loop has no limit, so a message
        // must be within reach above the starting point.
        while (FocusManager.Ins.CurrentFocusItem is not ChatMessageStop)
            guide.Press(Key.Up);
        var read = FocusManager.Ins.CurrentFocusItem;
        // Sends 第0句 to 第7句, with the interval skipped before each, as they all come from the same
        // player.
        for (var i = 0; i < 8; i++)
        {
            WaitOutInterval(guide);
            other.Ask("PublicChat.Send", Message($"第{i}句"));
        }
        guide.Seconds(1);
        // The very same stop must still have the focus after eight new lines, and MarkFault must
        // have nothing to report about its mark.
        guide.ExpectEqual(read, FocusManager.Ins.CurrentFocusItem);
        guide.ExpectEqual(null, Guide.MarkFault(read));
    }

    static void Attachments(Guide guide)
    {
        // The emoji needs no wait of its own, because World skipped the interval after this
        // player's last message. The equipment and the hero follow it directly and so need one
        // each.
        guide.Tap("attach");
        guide.Tap("emoji4");
        guide.Expect<ChatEmoji>();
        guide.Picture("Emoji");

        WaitOutInterval(guide);
        guide.Tap("装备");
        guide.Tap(guide.Cell<EquipItem>(0));
        guide.Picture("Equipment");
        guide.Visit<EquipInfoTipDialog>(guide.Cell<EquipSimplyItem>());

        WaitOutInterval(guide);
        guide.Tap("英雄");
        guide.Tap(guide.Cell<HeroSendItem>(0).HeroSimplyItem);
        guide.Expect<ChatHeroCard>();
        guide.Picture("Hero");
        guide.Tap(guide.Cell<ChatHeroCard>().cell);
        // The tip is checked while the talent is still held down, hence the callback.
        guide.Hold(guide.Expect<HeroInfoDetailsDialog>().Talents[0], 1, meanwhile: () => guide.Expect<SkillInfoTip>());
        guide.Back();
        guide.Tap("attach");
    }

    static void Card(Guide guide)
    {
        // Finds the row by the text that 阿福 sent in Strip, so the card, the report and the private
        // chat all concern him.
        guide.Tap("sender", within: guide.Cell<ChatItem>("有人一起去秘境吗"));
        guide.Expect<ChatPlayerInfoDialog>();
        guide.Picture("Card");
        guide.Tap("举报玩家");
        guide.Tap("提交举报");
        guide.ExpectMessage("请选择举报原因");
        guide.Tap("广告刷屏");
        guide.Type("details", "字太大了");
        guide.Picture("Report");
        guide.Tap("提交举报");
        guide.ExpectMessage("举报成功");
        // A report has just been accepted, so asking for another at once must be answered with the
        // waiting time.
        guide.Tap("txtReportButton");
        guide.ExpectMessage("秒后可再次举报");
        guide.Tap("私聊");
    }

    static void Private(Guide guide, OtherPlayer other)
    {
        guide.Expect<PersonalChat>();
        guide.Type("message", "秘境门口见");
        guide.Tap("发送");
        guide.ExpectText("秘境门口见");
        other.Ask("PrivateChat.Send", Client.Me.PlayerID, Message(@"好，我带干粮\19"));
        guide.ExpectText("我带干粮");
        guide.Picture("Private");
        // Typing on with the keyboard is tried with touch only; the blacklist and the conversation
        // list below are walked on both kinds of device.
        if (!App.Television)
        {
            // While the answer is held back, Return sends 还有, 酱菜 is typed and sent in turn, and
            // 明天见 is typed and left in the field. This shows that a slow server neither blocks the
            // input nor loses text.
            guide.WhileServerIsBusy(() =>
            {
                guide.Type("message", "还有");
                guide.Press(Key.Return);
                Input.Feed("酱菜"); // Without another tap, and before the answer.
                guide.Press(Key.Return);
                Input.Feed("明天见");
            });
            guide.ExpectText("酱菜");
            // One match proves that the second Return did not send 还有 again. The first session in
            // the list has to be the one with 阿福.
            guide.ExpectEqual(1, Client.Chat.PrivateChat.GetSessionList()[0].MsgList.Count(static message => message.Msg == "还有"));
            // The refused message must stay in the field: 明天见 is turned down, 吧 is added to it,
            // and the next Return sends 明天见吧.
            guide.RefuseNext("PrivateChat.Send");
            guide.Press(Key.Return);
            Input.Feed("吧");
            guide.Press(Key.Return);
            guide.ExpectText("明天见吧");
            guide.Press(Key.Escape);
            guide.Expect<PersonalChat>();
        }

        // From here on, messages to 阿福 are refused, so whatever needs him to receive one has to
        // come earlier.
        other.Ask("Friend.AddBlackList", Client.Me.PlayerID);
        guide.Type("message", "还在吗");
        guide.Tap("发送");
        guide.ExpectMessage("您已被对方加入黑名单");

        guide.Tap("返回");
        guide.Picture("Conversations");
        // Opening this conversation must put out the last notification mark. The condition is a
        // lambda, so that it can be read again until the mark is gone.
        guide.Tap(guide.Cell<ChatPlayerItem>("半块烧饼"));
        guide.Expect(() => !Client.Chat.NotifyMark.IsNotify);
        guide.Tap("返回");
        guide.Tap("删除", within: guide.Cell<ChatPlayerItem>("阿福"));
        guide.Tap("确定");
        guide.ExpectNoText("阿福");
    }
}
