/*
 * Draws at the altars in every size and checks prices, free draws and messages. The draws share
 * one purse and one day, so their order counts: DrawOne needs the free draw of the day, and
 * DrawTen goes on until something runs short. After a day has been skipped, AskBeforeGold lowers
 * the player's experience on the server and opens the board anew. AwaitResults brings every kind
 * of draw to its list of results.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The altars: their prizes, and free, single, tenfold and hundredfold draws.</summary>
sealed class Altars : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Expect(() => Client.Altar.NotifyMark.IsNotify);
        guide.Tap("历练坛");
        var altars = guide.Expect<AltarBoard>().altars;
        guide.Picture("Board", seconds: 5);
        guide.Tap("rules");
        guide.Picture("Rules");
        guide.Back();

        guide.Tap("prizes", within: altars[1]);
        guide.Picture("Prizes");
        guide.Visit<ItemInfoTipDialog>(guide.Cell<AltarRewardListItem>(0));
        guide.Back();

        DrawOne(guide);
        DrawTen(guide);

        guide.Tap("历练百次");
        guide.Expect<NoticeTip>();
        guide.Tap("确定");
        AwaitResults(guide);
        guide.ExpectEqual(100, AltarBoard.ShowAltarItemList.Count);
        guide.Picture("Hundred");
        guide.Tap("收下");

        guide.SkipDays(1);
        // DrawOne has used up the free draw, so its return shows that the new day has arrived.
        guide.ExpectText("今日免费次数：1/1");
        guide.BackToCity();
        AskBeforeGold(guide);
    }

    static AltarItem Altar(Guide guide, int index) => guide.Expect<AltarBoard>().altars[index];

    /// <summary>Below the level of the hundred draws the first altar gives some draws for free, one after the other.</summary>
    static void AskBeforeGold(Guide guide)
    {
        const int level = 50;
        // The list counts from zero, so level 50 is entry 49, and the player gets the experience
        // noted there.
        guide.OnServer(player => player.State["Restore"]!["Exp"]!["Value"] = Client.Player.Levels[level - 1].Exp);
        guide.Tap("历练坛");
        guide.Tap(Altar(guide, 0).AltarButton1);
        AwaitResults(guide);
        // Read after the free draw. The next one would cost gold, and cancelling the question must
        // leave the amount as it is.
        var gold = Client.Me.Gold.Value;
        guide.Tap("再历练一次");
        guide.ExpectMessage("后又能免费历练");
        guide.Picture("FreeLater");
        guide.Tap("取消");
        guide.ExpectEqual(gold, Client.Me.Gold.Value);
    }

    static void DrawOne(Guide guide)
    {
        // The first draw has to leave this amount alone because it is free; the second must take
        // 120 from it.
        var gems = Client.Me.Gem.Amount;
        guide.Tap(Altar(guide, 1).AltarButton1);
        guide.Expect<GetHeroBoard>();
        // Sent while a hero is being revealed. The message has to be held back, so the marquee is
        // still empty at the results, and its text may appear only after they are closed.
        new BroadCastMsg { Msg = "听潮请来了青冈" }.Broadcast();
        AwaitResults(guide);
        guide.Picture("One");
        guide.ExpectEqual("", UI.Tip.GetBaseUI<SystemBroadcastTip>(SystemBroadcastTip.ThisInfo.Type)!.marquee.content.Value);
        guide.ExpectEqual(gems, Client.Me.Gem.Amount);
        guide.Expect(() => !Client.Altar.NotifyMark.IsNotify);

        guide.Tap("再历练一次");
        AwaitResults(guide);
        guide.ExpectEqual(gems - 120, Client.Me.Gem.Amount);
        guide.Tap("收下");
        guide.ExpectText("听潮请来了青冈");
        guide.ExpectText("今日免费次数已用完");
    }

    static void DrawTen(Guide guide)
    {
        // The first of the two taps meets the refusal, and the second has to draw as if nothing
        // had happened.
        guide.RefuseNext("Altar.Call_10");
        guide.Tap(Altar(guide, 2).AltarButton10);
        guide.Tap(Altar(guide, 2).AltarButton10);
        guide.Film("Reveal", 4);
        AwaitResults(guide);
        guide.Picture("Ten");
        guide.Visit<ItemInfoTipDialog>(guide.Cell<CallGoodsItem>(cell => cell.info != null));
        guide.Tap("再历练十次");
        AwaitResults(guide);
        // The third ten, for which there is no longer enough, so a question comes instead of a
        // reveal.
        guide.Tap("再历练十次");
        guide.ExpectMessage("数目不足");
        guide.Tap("取消");
    }

    /// <summary>Greets each new hero until the reveal has ended.</summary>
    internal static void AwaitResults(Guide guide)
    {
        // Between two heroes neither the hero's board nor the results may be showing, so closing
        // one board doesn't mean the reveal is over. Only the button of the results ends the loop,
        // and the half second gives the next board time to open.
        do
        {
            guide.Until(() => guide.IsOpen<GetHeroBoard>() || guide.Sees("收下"), seconds: 20);
            guide.Seconds(.5f);
            while (guide.IsOpen<GetHeroBoard>())
                guide.Tap("OkBtn");
        }
        while (!guide.Sees("收下"));
    }
}
