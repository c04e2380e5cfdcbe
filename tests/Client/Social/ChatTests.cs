/*
 * Tests chat from the message's JSON up to the windows: the world channel, private sessions,
 * broadcasts, trumpets and the banner. The tests either push messages into a channel as the server
 * would, with Push, Player and Trumpet, or send requests that wait until Serve answers them. Lists
 * differ in direction: GetLatestMsg gives the newest first, while a MsgList runs from old to new.
 * Much depends on time, which is moved by Seconds, by the client's offset or by Clock.Skip.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class ChatTests : SignedInTest
{
    /// <summary>
    /// The history is asked for in the callback of the black list, so that blocked players are
    /// already known when their messages arrive.
    /// </summary>
    public ChatTests()
    {
        Client.Friend.InitMyBlackFriends(true, _ => Client.Chat.GetHistoryMessage());
        Serve();
    }

    static PublicChat World => Client.Chat.PublicChat;
    static long Now => Client.System.NowTimeStamp;

    static JObject Player(string id) => new() { ["ID"] = id, ["Nickname"] = "阿福", ["Level"] = 9 };
    /// <summary>
    /// The order is fixed: sender, text, time, attachment. The attachment is parsed from text,
    /// which lets the tests write broken ones.
    /// </summary>
    static JArray Push(string sender, string text, string attachment = "{}") => [Player(sender), text, Now, JToken.Parse(attachment)];

    static T Make<T>(string template) where T : Component => UI.LoadInstance(UI.Tip.Place, template).Get<T>()!;

    [Fact]
    public void Messages_are_sent_with_links_only_when_they_have_some()
    {
        // Without links the attachment has no HrefInfo at all, and the blanks and the line break
        // of the text stay.
        var msg = new ChatMsg { Msg = " a\nb " };
        Assert.Equal("""{"Msg":" a\nb ","AttachInfo":{"Type":0}}""", msg.ToJsonObject().ToString());
        // The emoji replaces the text by its number, 12, and adds a link of kind 1 with the same
        // number.
        msg.AddEmojiInfo(Client.Emoji[@"\12"]!);
        Assert.Equal("""{"Msg":"12","AttachInfo":{"Type":0,"HrefInfo":[[1,[12]]]}}""", msg.ToJsonObject().ToString());
    }

    /// <summary>
    /// The rows vary what can be wrong with links: an unlisted kind, an unknown emoji, lists that
    /// are empty or too short, values of the wrong type, very large numbers, and something that is
    /// no list at all.
    /// </summary>
    [Theory]
    [InlineData("[[7,[1]]]")]
    [InlineData("[[1,[999]]]")]
    [InlineData("[[1,[]]]")]
    [InlineData("[[2,[5,1,1,1,0,null]]]")]
    [InlineData("[[2,[8001001,'x']]]")]
    [InlineData("[[2,[8001001,99,99,9999,0,null]]]")]
    [InlineData("[[2,[8030001,6,6,9999,0,[],[],[],{'0':2147483647,'1':2147483647,'2':0},null,null]]]")]
    [InlineData("[[0,[1,2,3,4,5,[],[],[],[],[]]]]")]
    [InlineData("[[3,[]]]")]
    [InlineData("[[],5]")]
    [InlineData("'none'")]
    public void A_broken_link_shows_the_text_of_its_message(string links)
    {
        var row = Make<ChatItem>("UI/Item/ChatItem");
        // Neither reading the message nor filling the row may throw. The label must be active in
        // the tree as well, because a hidden one could still hold the text.
        row.SetData(new ChatMsg(Push("1_9", "看", $"{{'HrefInfo':{links}}}")));
        Frames(2);
        Assert.True(row.labContent[1].Object.ActiveInTree);
        Assert.Equal("看", row.labContent[1].Value);
    }

    [Fact]
    public void Markup_of_players_is_shown_as_typed_and_known_emoji_as_pictures()
    {
        var label = (TextSharp)Make<ChatItem>("UI/Item/ChatItem").labContent[0];
        // If the tag took effect, the line would be about 500 high; as plain text it keeps the
        // height of one ordinary line.
        label.Value = PlayerText.Plain("<size=500>大</size>");
        Assert.InRange(label.HeightFor(2000), 30, 50);

        // 12 and 3 are known emoji and become placeholders, while \999 stays as typed. The keys
        // count within the new text: the first picture stands at 1, and the second at 32, after
        // "a" and a placeholder of 31 characters.
        var emojis = label.MatchEmoji(@"a\12\3b\999");
        const string placeholder = "<quad size=36 width=1 hight=1/>";
        Assert.Equal($@"a{placeholder}{placeholder}b\999", label.RcacheText);
        Assert.Equal([(1, 12), (1 + placeholder.Length, 3)], emojis.Select(pair => (pair.Key, pair.Value.ID)));
    }

    [Fact]
    public void The_world_channel_keeps_thirty_messages_and_none_of_blocked_players()
    {
        // Messages 0 to 31 come from 1_9 and 32 to 34 from 1_8. Of these 35 the oldest five drop
        // out, which leaves 5 to 34.
        for (var i = 0; i < 35; i++)
            World.OnMsg(Push(i < 32 ? "1_9" : "1_8", $"{i}"));
        Assert.Equal((30, "5", "34"), (World.MsgList.Count, World.MsgList.First!.Value.Msg, World.MsgList.Last!.Value.Msg));

        // Player 1_2 is blocked, so this leaves no trace. Once the messages of 1_9 are deleted,
        // only the three of 1_8 remain, although five are asked for.
        World.OnMsg(Push("1_2", "blocked"));
        World.OnDeleteByID(["1_9"]);
        Assert.Equal(["34", "33", "32"], World.GetLatestMsg(5).Select(msg => msg.Msg));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_said_by_a_clock_that_was_ahead_stands_above_what_is_said_now(bool signsInAgain)
    {
        // Signs in with the clock eight hours ahead, so the first message carries a time that is
        // still to come once the clock is put right.
        Clock.Skip(TimeSpan.FromHours(8));
        SignIn();
        Say("早");
        Clock.Skip(TimeSpan.FromHours(-8));
        // Gives the client time to notice the changed clock and to ask the server, which Serve
        // then answers.
        Seconds(3);
        Serve();
        if (signsInAgain)
        {
            SignIn();
            Client.Chat.GetHistoryMessage();
            Serve();
        }
        Clock.Skip(TimeSpan.FromMinutes(1));
        Say("晚");
        // Loads the history once more, so that the order from the server is checked as well as the
        // one that the client made itself.
        Client.Chat.GetHistoryMessage();
        Serve();
        Expect();

        void Say(string text)
        {
            World.SendMsg(new() { Msg = text }, null);
            Client.Chat.PrivateChat.GetSessionList()[0].SendMsg(new() { Msg = text }, (success, _) => Assert.True(success));
            Serve();
            Seconds(3);
            // Looks at once, before the caller reloads the history. After the first message there
            // is nothing to compare yet.
            if (text == "晚")
                Expect();
        }

        static void Expect()
        {
            // The world list gives the newest first and the session the oldest first, so the same
            // order is expected in reverse.
            Assert.Equal(["晚", "早"], World.GetLatestMsg(2).Select(msg => msg.Msg));
            var talk = Client.Chat.PrivateChat.GetSessionList()[0].MsgList.Where(msg => msg.Player!.IsMe).Select(msg => msg.Msg);
            Assert.Equal(["早", "晚"], talk.TakeLast(2));
        }
    }

    [Fact]
    public void A_second_world_message_within_the_interval_is_not_sent()
    {
        World.SendMsg(new() { Msg = "一" }, null);
        // The second message is dropped without a word: no request, and its callback must not be
        // called either.
        World.SendMsg(new() { Msg = "二" }, _ => Assert.Fail("It was answered."));
        Assert.Single(Serve());
        Assert.Same(Client.Me, World.MsgList.Last!.Value.Player);
    }

    [Theory]
    [InlineData(ChatBoard.WorldTab)]
    [InlineData(ChatBoard.PrivateTab)]
    public void What_could_not_be_sent_comes_back_only_to_its_own_page(int next)
    {
        Client.Login.InitLogin();
        MainUI.Show();
        Client.Login.Info.CanSpeak = true;
        ChatBoard.Show(ChatBoard.WorldTab);
        var input = ChatBoard.instance!.ChatInputFiled;
        // With 200 characters the message is more than can be sent, so its text has to come back
        // to the player.
        var tooLong = input.InputField.Value = new string('长', 200);
        input.BtnSend();
        // The page changes before Serve, while the message is still unanswered. Back on the world
        // page the text returns; on the private page the field must stay empty.
        ChatBoard.Show(next);
        Serve();
        Assert.Equal(next == ChatBoard.WorldTab ? tooLong : "", input.InputField.Value);
    }

    [Fact]
    public void What_comes_back_does_not_fill_the_field_beyond_its_limit()
    {
        var (page, field) = (new SceneObject("page").Add<SilentPage>(), new SceneObject("field").Add<TextInput>());
        (field.Limit, field.Value) = (6, "有人吗");
        page.SendFrom(field);
        field.Value = "一起去秘境";
        // Reports the failure. The unsent text goes before what was typed since: 3 and 5
        // characters make 8, and the limit of 6 cuts the last two.
        page.Answer!(false);
        Assert.Equal("有人吗一起去", field.Value);
    }

    /// <summary>
    /// A page that sends nothing and keeps the callback, so the test decides when the answer comes
    /// and what it says.
    /// </summary>
    sealed class SilentPage : ChatBase
    {
        public Action<bool>? Answer { get; private set; }
        public override void SendMsg(ChatMsg msg, Action<bool>? OnDone) => Answer = OnDone;
    }

    [Fact]
    public void A_private_message_lights_the_dot_until_it_is_read()
    {
        var session = Assert.Single(Client.Chat.PrivateChat.GetSessionList());
        Assert.True(Client.Chat.NotifyMark);
        // Reading is reported to the server with one request, and the dot goes out after its
        // answer.
        session.ReadSession(null);
        Assert.Single(Serve());
        Assert.False(Client.Chat.NotifyMark);

        // A message from the blocked player 1_2 must not light the dot. The one from 1_9 does, and
        // its new session moves ahead of the one with 1_6.
        Client.Chat.PrivateChat.OnMsg([Player("1_2"), "1_2", "blocked", Now, null]);
        Assert.False(Client.Chat.NotifyMark);
        Client.Chat.PrivateChat.OnMsg([Player("1_9"), "1_9", "在吗", Now, null]);
        Assert.True(Client.Chat.NotifyMark);
        Assert.Equal(["1_9", "1_6"], Client.Chat.PrivateChat.GetSessionList().Select(listed => listed.Player.PlayerID));
    }

    [Fact]
    public void A_private_message_sent_while_the_sessions_were_loaded_anew_is_found_again()
    {
        var session = Assert.Single(Client.Chat.PrivateChat.GetSessionList());
        // Empties the list as a reload does, while the test, like an open window, still holds the
        // old session. Sending through that one must bring the conversation back into the list.
        Client.Chat.PrivateChat.SessionList.Clear();
        session.SendMsg(new() { Msg = "在吗" }, (sent, _) => Assert.True(sent));
        Serve();
        Assert.Contains(Assert.Single(Client.Chat.PrivateChat.GetSessionList()).MsgList, msg => msg.Msg == "在吗");
    }

    [Fact]
    public void A_conversation_comes_back_when_its_player_is_no_longer_blocked()
    {
        var partner = Assert.Single(Client.Chat.PrivateChat.GetSessionList()).Player;
        // Assert.True itself is the callback, so a refusal by the server fails the test.
        Client.Friend.AddBlackList(partner, Assert.True);
        Serve();
        Client.Chat.GetHistoryMessage();
        Serve();
        Assert.Empty(Client.Chat.PrivateChat.GetSessionList());
        Client.Friend.DeleteBlackList(partner, Assert.True);
        Serve();
        // The history isn't asked for again here, so lifting the block must itself have brought
        // the old messages back.
        Assert.NotEmpty(Client.Chat.PrivateChat.StartSession(partner).MsgList);
    }

    [Fact]
    public void The_history_leaves_the_newest_line_and_a_reload_doubles_none_and_keeps_no_old_ones()
    {
        // The number is how many lines the feed holds. With room for one, the newest of the
        // history must be left.
        var button = new ChatFeed(1);
        button.AddHistory(EventEnum.Chat_OnPublicMsg);
        Assert.Equal(World.MsgList.Last!.Value.Msg, Assert.Single(button.MsgList).msg);

        var strip = new ChatFeed(20);
        strip.AddHistory(EventEnum.Chat_OnPublicMsg);
        // Adding the history again replaces what came from it: five lines remain, where doubling
        // would give ten.
        strip.AddHistory(EventEnum.Chat_OnPublicMsg);
        Assert.Equal(5, strip.MsgList.Count);

        // With the channel emptied, the feed has to drop its old lines instead of keeping them.
        World.MsgList.TrimTo(0);
        strip.AddHistory(EventEnum.Chat_OnPublicMsg);
        Assert.Empty(strip.MsgList);
    }

    [Fact]
    public void A_timed_broadcast_repeats_until_it_ends_and_survives_trimming()
    {
        var broadcasts = Client.Chat.Broadcast;
        broadcasts.RepealMsg([1]);
        // Due every 60 seconds and over 100 seconds from now. The 25 messages after it are more
        // than the list keeps, and the timed one must outlast them to repeat later.
        broadcasts.OnMsg([JObject.Parse($"{{'Type':1,'ID':7,'Msg':'钟','Interval':60,'StartTime':0,'EndTime':{Now + 100}}}")]);
        for (var i = 0; i < 25; i++)
            broadcasts.OnMsg([JObject.Parse("{'Type':2,'Msg':'喜'}")]);
        Assert.Equal(19, broadcasts.GetLatestMsg(35).Count);

        // Four steps of 30 seconds reach 120, past the end at 100. One repeated message is then in
        // the list, and the timed entry itself is gone.
        foreach (var seconds in (int[])[30, 30, 30, 30])
        {
            Client.System.timeOffset += seconds;
            broadcasts.Repeat();
        }
        Assert.Single(broadcasts.MsgList, msg => msg.Msg == "钟");
        Assert.DoesNotContain(broadcasts.MsgList, msg => msg.IsTimed);
    }

    [Fact]
    public void A_night_in_the_city_brings_one_reminder()
    {
        Client.Chat.Broadcast.GetMsg(null);
        Serve();
        var shown = 0;
        Client.EventMgr.AddListener(EventEnum.BroadCast_OnMsg, (_, _) => shown++);
        // About a hundred steps of six minutes make ten hours. Repeat is called at each of them,
        // so the listener would count a reminder that comes more than once.
        for (var hour = 0f; hour < 10; hour += .1f)
        {
            Clock.Skip(TimeSpan.FromHours(.1));
            Client.Chat.Broadcast.Repeat();
        }
        Assert.Equal(1, shown);
    }

    [Fact]
    public void A_legendary_draw_is_announced()
    {
        var known = Client.Chat.Broadcast.MsgList.Count;
        // Sets the count of draws to 59, so the one requested below is the sixtieth and the
        // outcome isn't left to chance.
        OnServer(player => player.Notes["Altar"]!["2_Draws"] = 59);
        Client.DataPack.Request("Altar", "Call_1", [2]);
        Serve();
        Assert.Equal(known + 1, Client.Chat.Broadcast.MsgList.Count);
        Assert.Contains("听潮的晓舟", Client.Chat.Broadcast.GetLatestMsg(1)[0].Msg);
    }

    [Fact]
    public void The_trumpet_from_the_bag_is_the_one_that_is_blown()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        // UseOf returns the action behind the button for this item, and the second pair of
        // brackets runs it.
        PackageItemInfoDialog.UseOf(new(new(TrumpetManager.ItemOf(TrumpetMsgType.Silvery_Trumepet), 1), 0, 0))!();
        Frames(5);
        TrumpetMsgType? blown = null;
        // OnSendClick hands its values to the delegate, so the test sees the chosen type without
        // sending anything.
        ChatBoard.instance!.Object.GetBelow<TrumpetSetting>()!.OnSendClick((_, type, _, _) => blown = type);
        Assert.Equal(TrumpetMsgType.Silvery_Trumepet, blown);
    }

    [Fact]
    public void Who_presses_again_on_a_slow_line_buys_once()
    {
        Client.Me.Gem.SetAmount(1000, null);
        BuyTrumpetDialog.Show(1, TrumpetMsgType.Gold_Trumepet);
        var dialog = UI.Dialog.GetBaseUI<BuyTrumpetDialog>(UIType.Dialog_BuyTrumpetDialog)!;
        dialog.BtnConfirmBuy();
        // The second press comes before Serve, while the first purchase is still unanswered, and
        // must not become another request.
        dialog.BtnConfirmBuy();
        Assert.Single(Serve(), request => request.StartsWith("Trumpet.Buy"));
    }

    /// <summary>
    /// A trumpet as the server describes it, with a play every 60 seconds. The end leaves 70
    /// seconds for each play, so two plays end 140 seconds after the start.
    /// </summary>
    static JObject Trumpet(string sender, long start, int plays) => new()
    {
        ["PlayerName"] = sender, ["Type"] = 0, ["Msg"] = "呜", ["Interval"] = 60, ["PlayTimes"] = plays,
        ["StartTime"] = start, ["EndTime"] = start + 70 * plays, ["Player"] = Player(sender),
    };

    [Fact]
    public void Gold_trumpets_of_different_players_interleave_and_a_follower_shortens_a_play()
    {
        var trumpets = Client.Chat.Trumpet;
        // Sorted by time: a plays at 0 and 60 seconds, b at 2 and c at 3, which gives a, b, c, a.
        trumpets.OnMsg([Trumpet("a", Now, 2), Trumpet("b", Now + 2, 1), Trumpet("c", Now + 3, 1)]);
        Assert.Equal(["a", "b", "c", "a"], trumpets.Msgs.Select(play => play.PlayerName));

        // After 3.5 seconds a is still playing, although b was due at 2. By 4.5 seconds b has
        // taken over, as a waiting follower cuts a play short. Each play that has begun left one
        // line in the world channel.
        Seconds(3.5f);
        Assert.Equal("a", trumpets.PlayingMsg!.PlayerName);
        Seconds(1);
        Assert.Equal("b", trumpets.PlayingMsg!.PlayerName);
        Assert.Equal(2, World.MsgList.Count(msg => msg.Msg == "呜"));
    }

    [Fact]
    public void What_is_said_after_a_trumpet_that_played_early_stands_below_it()
    {
        Client.Chat.Trumpet.OnMsg([Trumpet("a", Now, 2)]);
        // The second play is planned 60 seconds after the first but has to come within these 30,
        // because nothing else is waiting. Its planned time then lies ahead of the message pushed
        // next, which must stand below it all the same.
        for (var wait = 0; wait < 30 && World.MsgList.Count(msg => msg.Msg == "呜") < 2; wait++)
            Seconds(1);
        World.OnMsg(Push("1_9", "听见了"));
        Assert.Equal(["听见了", "呜", "呜"], World.GetLatestMsg(3).Select(msg => msg.Msg));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Trumpets_that_were_blown_by_a_clock_that_was_ahead_play_on_when_it_is_put_right(bool signsInAgain)
    {
        Clock.Skip(TimeSpan.FromHours(8));
        SignIn();
        Client.Chat.Trumpet.BuyTrumpet(TrumpetMsgType.Silvery_Trumepet, 3, null);
        // Bought first and then blown with three plays, of which one is heard before the clock is
        // put back.
        Client.Chat.Trumpet.AddMsg(TrumpetMsgType.Silvery_Trumepet, "呜", 3, success => Assert.True(success));
        Serve();
        Seconds(3);
        Assert.Equal(1, Heard());
        // The plays that remain were planned by the fast clock, about eight hours from now. They
        // must be planned anew, or the 150 seconds below would stay silent.
        Clock.Skip(TimeSpan.FromHours(-8));
        Seconds(3);
        Serve();
        if (signsInAgain)
        {
            SignIn();
            Client.System.SyncAll(null);
            Serve();
        }
        Seconds(150);
        Assert.True(Heard() >= 3);

        static int Heard() => World.MsgList.Count(static msg => msg.Msg == "呜");
    }

    [Fact]
    public void The_trumpet_history_lists_ten_plays_and_then_one_of_each_trumpet()
    {
        Client.Chat.Trumpet.GetHistoryMsg(null);
        // Answers the request directly with three trumpets of eight plays each. The first ten
        // plays are eight of a and two of b; c then gets a single one, so that no trumpet is
        // missing.
        Answer($"[0,[[{Trumpet("a", 1000, 8)},{Trumpet("b", 5000, 8)},{Trumpet("c", 9000, 8)}]]]");
        Assert.Equal("aaaaaaaabbc", string.Concat(Client.Chat.Trumpet.HistoryMsgs.Select(play => play.PlayerName)));
    }

    [Fact]
    public void The_banner_plays_more_texts_than_it_has_rows_and_then_hides()
    {
        // The banner must exist before Show is called, since Show is static and is given only the
        // text.
        var banner = Make<BroadcastTip>("UI/Parts/BroadcastBanner");
        foreach (var text in (string[])["一", "二", "三"])
            BroadcastTip.Show(text);
        Assert.Empty(banner.HoldList);
        // After 25 seconds the third text must be playing in one of the rows. Another 15 seconds
        // later everything has run out and the banner has switched itself off.
        Seconds(25);
        Assert.Contains(banner.Object.GetAllBelow<BroadcastItem>(), item => item.IsPlaying && item.labText.Value == "三");
        Seconds(15);
        Assert.False(banner.Object.Active);
    }
}
