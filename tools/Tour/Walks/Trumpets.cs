/*
 * Walks the trumpet form of the chat: an order that is too large, a gold and a silver trumpet, one
 * from a second player, the server's timed reminder, and a new sign-in while a field is being
 * edited. The steps build on each other, as the refused order opens the buying dialog and the
 * purchase supplies what is blown next. Waiting for PlayingMsg to become null lets one message end
 * before the next step begins.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Buys and blows both kinds of trumpets, and sees another player's.</summary>
sealed class Trumpets : IFeature
{
    public void Walk(Guide guide)
    {
        var gold = TrumpetManager.ItemOf(TrumpetMsgType.Gold_Trumepet);
        guide.Tap("lines");
        guide.Tap("attach");
        guide.Tap("喇叭");
        // One more than the player holds, so the order is too large whatever the account owns;
        // with none held it is 1.
        guide.Type("times", $"{gold.NowAmount + 1}");
        guide.Type("trumpetText", "今晚百灯桥放灯，大家都来，带上自己的灯笼和点心！");
        guide.Picture("Form");
        guide.Tap("吹响喇叭");
        guide.ExpectMessage("喇叭数量不足");

        guide.Expect<BuyTrumpetDialog>();
        guide.Tap("＋");
        guide.Picture("Buy");
        guide.Tap("购买");
        guide.ExpectMessage("购买成功");

        guide.Type("times", "1");
        // Lowering 1 gives 0, which the form refuses with a message. The ＋ below brings it back to
        // 1, so that exactly one trumpet is used.
        guide.Tap("−");
        guide.Tap("吹响喇叭");
        guide.ExpectMessage("请选择发送次数");
        guide.Tap("＋");
        // Has to be read before the blowing, since the check compares the amount afterwards with
        // it.
        var held = gold.NowAmount;
        guide.Tap("吹响喇叭");
        guide.Expect(() => gold.NowAmount == held - 1);
        guide.Expect<TrumpetMsgItem>();

        guide.Tap("silverTrumpet");
        guide.Tap("购买喇叭");
        guide.Tap("购买");
        guide.Type("trumpetText", "银喇叭也来凑个热闹");
        guide.Tap("吹响喇叭");
        guide.ExpectText("银喇叭也来凑个热闹", within: "worldPage");
        guide.Tap("attach");
        guide.Picture("Chat");
        guide.Back();
        guide.Until(() => Client.Chat.Trumpet.PlayingMsg == null);

        var other = guide.Another("阿福", grown: true);
        // The second player asks the server directly, without a screen, and must buy the trumpet
        // before he can blow it.
        other.Ask("Trumpet.Buy", 0, 1);
        other.Ask("Trumpet.AddMsg", "我也来！", 0, 1);
        guide.Expect(() => Client.Chat.Trumpet.PlayingMsg is { PlayerName: "阿福" });
        guide.Picture("Banner");
        guide.Until(() => Client.Chat.Trumpet.PlayingMsg == null);

        // After two hours the server reminds the player of the time.
        var reminder = Client.Chat.Broadcast.MsgList.First(msg => msg.IsTimed);
        // LastTime plus Interval is when the reminder is next due, and the clock stops 6 seconds
        // short of it. With a last time of 1000, an interval of 7200 and a clock at 1300 it skips
        // 6894 seconds, to 8194, and the reminder is due at 8200.
        guide.Skip(TimeSpan.FromSeconds(reminder.LastTime + reminder.Interval - Client.System.NowTimeStamp - 6));
        guide.ExpectGreeting<HookRewardDialog>();
        guide.Tap("收下");
        guide.ExpectText("小钟提醒", within: "lines");
        guide.Picture("Broadcast");

        // Signing out ends the edit of a field.
        guide.Tap("lines");
        guide.Tap("attach");
        guide.Tap("喇叭");
        guide.Tap("silverTrumpet");
        guide.Tap("购买喇叭");
        guide.Tap("inputAmount");
        guide.SignInAgain();
    }
}
