/*
 * Walks the artifact board by tapping and checking the client's state after each stage. The stages
 * share the board's selection, so their order matters: Feed picks Conch, Breach then picks Candle,
 * and Talents and the closing press of 激活 act on Candle without choosing it again. Choose is how a
 * stage changes that selection.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Feeding and breaching artifacts, their talents, and the choice of the main one.</summary>
sealed class Artifacts : IFeature
{
    const int CandleID = 208;
    const int ConchID = 201;
    const int IronID = 211;

    /// <summary>
    /// Asked of the client at each use, so checks after a step see the state of that moment.
    /// </summary>
    static ArtifactInfo Candle => Client.Artifact.GetInfo(CandleID, 1)!;
    static ArtifactInfo Conch => Client.Artifact.GetInfo(ConchID, 1)!;

    public void Walk(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("神器");
        guide.Expect<ArtifactBoard>();
        guide.Picture("Board");
        guide.Visit<CommonRuleDialog>("rules");
        Feed(guide);
        Breach(guide);
        Talents(guide);

        guide.Tap("激活");
        guide.Expect(() => Candle.IsMain);
        guide.Picture("Main");
    }

    static void Choose(Guide guide, ArtifactInfo artifact) => guide.Tap(guide.Cell<ArtifactBoardSelectItem>(cell => cell.info == artifact));

    static void Feed(Guide guide)
    {
        Choose(guide, Conch);
        guide.Tap("吞噬");
        guide.Tap("details");
        guide.Expect<ArtifactDetailsDialog>();
        guide.Picture("Details");
        guide.Back();
        guide.Tap("吞噬");
        guide.ExpectMessage("尚未添加");
        // The IsUsing filter skips iron already put in, so the three passes take three different
        // cells.
        for (var i = 0; i < 3; i++)
            guide.Tap(guide.Cell<ArtifactBoardEatItem>(cell => cell.info!.Data.ID == IronID && !cell.IsUsing()));
        guide.Picture("Feed");
        guide.Tap(guide.Cell<ArtifactBoardEatItem>(3));
        guide.Tap(guide.Cell<ArtifactBoardEatItem>(4));
        guide.ExpectMessage("可容纳经验值已满");
        // The first press is refused and must leave the 3 irons in the bag. The second goes
        // through, and the count falls to 0.
        guide.RefuseNext("Artifact.Intensify");
        guide.Tap("吞噬");
        guide.ExpectEqual(3, Client.Artifact.GetArtifactAmount(IronID));
        guide.Tap("吞噬");
        guide.ExpectClosed<ArtifactIntensifierDialog>();
        guide.Expect(Conch.Level.IsMaxExp && Client.Artifact.GetArtifactAmount(IronID) == 0);
    }

    static void Breach(Guide guide)
    {
        Choose(guide, Candle);
        guide.Tap("突破");
        var dialog = guide.Expect<ArtifactBreachDialog>();
        guide.Tap(dialog.TicketIcons[0]);
        guide.Tap("less");
        guide.Hold(dialog.TicketIcons[2], 1.5f);
        guide.ExpectEqual(3, dialog.getTicketsList().Count);
        guide.Picture("Breach");
        guide.Tap("突破");
        guide.Expect<ArtifactResultDialog>();
        guide.Picture("Breached");
        guide.Tap("确定");
        guide.ExpectEqual(17, Candle.Level.Level);

        // Shown directly with no breach behind it, so Candle stays at level 17.
        guide.Screen("Failed", () => ArtifactResultDialog.Show(new(Candle), null), UI.Dialog.CloseUI);
    }

    static void Talents(Guide guide)
    {
        var board = guide.Expect<ArtifactBoard>();
        // Both are read before the reroll. With talents A and B, locking the first gives A and X
        // and discards B; the exchange then puts B in the first place. Hence the first talent must
        // equal kept at first, and rerolled at the end.
        var kept = Candle.Skills[0];
        var rerolled = Candle.Skills[1];
        guide.Tap("lock", board.talentItems[2]);
        guide.ExpectMessage("未解锁该天赋");
        guide.Tap("lock", board.talentItems[0]);
        guide.Tap("buyLocks");
        guide.Tap("购买");
        guide.ExpectClosed<BuyTalentLockDialog>();
        guide.Tap("洗炼");
        guide.Picture("Reset");
        guide.Tap("确定");
        guide.ExpectClosed<ResetTalentNoticeDialog>();
        guide.Expect(Candle.Skills[0] == kept);

        guide.Tap("置换");
        var dialog = guide.Expect<DiscardedTalentDialog>();
        guide.Tap(dialog.contentUsing.GetItem(0));
        guide.Tap(dialog.contentDiscarded.GetItem(0));
        guide.Picture("Discarded");
        guide.Tap("置换");
        guide.Expect<ExchangeTalentNoticeDialog>();
        guide.Tap("确定");
        guide.ExpectMessage("置换成功");
        guide.Expect(Candle.Skills[0] == rerolled);
        guide.Back();
    }
}
