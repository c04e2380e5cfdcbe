/*
 * Decides whether a hero's rating can rise and carries out the rise. GetUpgradeState is the one
 * gate, on which CanUpgradeRating, the notify light and UpgradeRating rest. The server's reply
 * brings the new rating and gold, and the hero is captured on each side of the change for the
 * caller.
 */
using ZorvPlugin.Security;

namespace GameClient;

public partial class HeroRating
{
    /// <summary>
    /// CostItem takes the first break item of this grade, as MinBy ranks false before true, or the
    /// first of another grade if none has it.
    /// </summary>
    const int BreakItemGrade = 5;

    public bool CanUpgradeRating => GetUpgradeState() == HeroRatingUpgradeState.CanUpgrade;

    /// <summary>The break item that a rating-up costs.</summary>
    public ItemData CostItem => field ??= Client.Item.GetItems(ItemType.BreakItem).MinBy(item => item.Grade != BreakItemGrade)!;

    /// <summary>The background that the rating page showed last, or -1. All heroes of a player share it.</summary>
    public int BackIndex
    {
        get => PlayerPrefsAES.GetInt(BackIndexKey, -1);
        set => PlayerPrefsAES.SetInt(BackIndexKey, value);
    }

    /// <summary>
    /// The player's ID in the key keeps the backgrounds of several players on one device apart.
    /// </summary>
    static string BackIndexKey => Client.Me.PlayerID + "_PrimordIndex";

    /// <summary>
    /// The first unmet condition wins: a hero short of both gold and break items reports NoGold.
    /// </summary>
    public HeroRatingUpgradeState GetUpgradeState() =>
        IsMaxRating ? HeroRatingUpgradeState.MaxRating
        : !Hero.EquitAllSpiritStones ? HeroRatingUpgradeState.NoRuneStone
        : Client.Me.Gold.NowValue < Data.GoldCost ? HeroRatingUpgradeState.NoGold
        : CostItem.NowAmount < Data.BreakCost ? HeroRatingUpgradeState.NoStone
        : HeroRatingUpgradeState.CanUpgrade;

    public HeroRatingState DumpState() => new() { Rating = Rating, BattlePoint = Hero.BattlePoint, Attr = Hero.TotalAttr };

    /// <summary>Rises by one rating. The server pushes the new amount of break items.</summary>
    /// <param name="onDone">Gets the hero before and after.</param>
    public void UpgradeRating(Action<bool, HeroRatingState?, HeroRatingState?>? onDone)
    {
        if (!CanUpgradeRating)
        {
            onDone?.Invoke(false, null, null);
            return;
        }
        // Both stay null unless the reply handler runs, so the caller has to check the success
        // flag before using them.
        HeroRatingState? before = null, after = null;
        Client.DataPack.Request("Hero", "UpgradeRating", [Hero.Data.ID], reply =>
        {
            // Recalculated before the first snapshot, so that it does not hold outdated
            // attributes.
            Hero.CalcProperty();
            before = DumpState();
            SetRating(reply[0].AsInt());
            Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            Hero.CalcProperty();
            after = DumpState();
            // Empties the slots for the new rating, or marks them all as filled once it is the
            // highest.
            foreach (var stone in Hero.SpiritStones)
                stone.SetEquiped(IsMaxRating);
            Client.EventMgr.SendEvent(EventEnum.Task_RatingBreak);
        }, success => onDone?.Invoke(success, before, after));
    }

    protected override bool IsLit => CanUpgradeRating;
    protected override NotifyMark?[] ParentMarks => [Hero.RatingNotifyMark];
}
