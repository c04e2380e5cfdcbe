/*
 * Tracks whether a chapter is unlocked and asks the server to unlock it. ActiveHistory changes
 * nothing locally until the reply arrives, then updates the bag and calls SetEquiped, which
 * recalculates the hero and raises the event.
 */
namespace GameClient;

/// <summary>One chapter of one hero's biography.</summary>
public class HistoryInfo(HeroInfo info, bool equiped, int index) : NotifySource
{
    public readonly HistoryData Data = info.Data.Data.Historys[index];
    public readonly int Index = index;

    public HeroInfo Hero => info;

    /// <summary>The chapter is unlocked.</summary>
    public bool Equiped { get; internal set; } = equiped;

    public bool HasFragments => Data.Amount.Data.NowAmount >= Data.Amount.Amount;

    public void ActiveHistory(Action<bool>? onDone)
    {
        if (Equiped)
        {
            // This path returns without calling onDone, so a caller must not wait for it here.
            // Missing fragments are not checked in this method; HeroHistoryDialog does that before
            // calling.
            GameUI.TextTip.Show("此残卷已激活无需再次激活");
            return;
        }
        Client.DataPack.Request("Hero", "ActiveHistory", [Hero.Data.ID, Index], reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            SetEquiped(true);
        }, onDone);
    }

    public void SetEquiped(bool value)
    {
        if (value == Equiped)
            return;
        // The flag changes before the recalculation and the event, so both see the chapter in its
        // new state.
        Equiped = value;
        Hero.CalcProperty();
        Client.EventMgr.SendEvent(EventEnum.Hero_UnLockHistory, Hero.Data.ID, Index);
    }

    protected override bool IsLit => Client.Hero.GetSkillFunc is { Unlocked: true } && !Equiped && HasFragments;
    protected override NotifyMark?[] ParentMarks => [Hero.SkillNotifyMark, Hero.HistoryNotify];
}
