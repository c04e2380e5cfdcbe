/*
 * Takes a skill through unlocking, levels and grades. The state getters name the first obstacle
 * they meet, and the requests have the server carry out the step. A level can be shown ahead of
 * the reply: SimulateUpgrade changes level, gold and points and stacks the price, Upgrade's reply
 * overwrites them with the server's values, and a failure takes one simulated level back.
 */
namespace GameClient;

public partial class SkillInfo
{
    /// <summary>The gold paid for each level that is shown but not confirmed yet.</summary>
    Stack<int>? simulatedCosts;

    /// <summary>Null while <see cref="NotifyEnabled"/> is false.</summary>
    public NotifyMark? NotifyMark;

    /// <summary>The row of the current grade.</summary>
    public SkillParam Param => Data.GetSkillParam(Rating)!;

    public bool CanUnlock => GetUnlockState() == SkillUnlockState.CanUnlock;
    public bool CanUpRating => GetUpRatingState() == SkillUpRatingState.CanUpRating;
    public bool CanUpgrade => GetUpgradeState() == SkillUpgradeState.CanUpgrade;
    public bool CanGrow => CanUnlock || CanUpRating || CanUpgrade;

    /// <summary>The gold for the next level, which also takes one skill point.</summary>
    public int UpgradeGoldCost => Param.UpgradeGoldCost_a + Param.UpgradeGoldCost_b * (BaseLevel - 1);

    /// <summary>
    /// A skill without a hero counts as unlocked, so the later branches can rely on Hero.
    /// </summary>
    public SkillUnlockState GetUnlockState() =>
        Unlocked ? SkillUnlockState.Unlocked
        : Hero!.Rating < Param.UnlockNeedRating ? SkillUnlockState.NeedRating
        : Client.Me.Gold.NowValue < Param.UnlockNeedGold ? SkillUnlockState.NoGold
        : SkillUnlockState.CanUnlock;

    /// <summary>
    /// A grade can only rise once its own levels are used up. A row without an item counts as
    /// holding 0 of it.
    /// </summary>
    public SkillUpRatingState GetUpRatingState() =>
        !Unlocked ? SkillUpRatingState.Locked
        : IsMaxRating ? SkillUpRatingState.MaxRating
        : BaseLevel < Param.MaxLevel ? SkillUpRatingState.NeedLevel
        : (Param.UpRatingNeedItem?.NowAmount ?? 0) < Param.UpRatingNeedAmount ? SkillUpRatingState.NeedMat
        : SkillUpRatingState.CanUpRating;

    /// <summary>
    /// The hero's level is checked before the grade's limit. With hero and skill both at level 20
    /// in a grade that ends at 20, the answer is MaxLimit, or MaxLevel if heroes can't rise
    /// further, and not NeedUpRating.
    /// </summary>
    public SkillUpgradeState GetUpgradeState() =>
        !Unlocked ? SkillUpgradeState.Locked
        : IsReachHeroLevel ? Hero!.Level.Level >= Client.Hero.MaxLevel ? SkillUpgradeState.MaxLevel : SkillUpgradeState.MaxLimit
        : BaseLevel >= Param.MaxLevel ? SkillUpgradeState.NeedUpRating
        : Client.Hero.SkillPoint!.NowValue == 0 ? SkillUpgradeState.NoSkillPoint
        : Client.Me.Gold.NowValue < UpgradeGoldCost ? SkillUpgradeState.NoGold
        : SkillUpgradeState.CanUpgrade;

    /// <summary>Shows the next level at once. The reply to <see cref="Upgrade"/> then brings the server's values.</summary>
    public void SimulateUpgrade(Action<bool>? onDone)
    {
        // Checks again at each call, since every simulated level uses up gold and a point that the
        // next one would need.
        if (!CanUpgrade)
        {
            onDone?.Invoke(false);
            return;
        }
        (simulatedCosts ??= []).Push(UpgradeGoldCost);
        // Has to precede the raise of BaseLevel, on which the price depends. With a base of 100
        // and 50 more per level, level 3 pays 100 + 50 * 2 = 200, but after the raise the property
        // would say 250.
        Client.Me.Gold.ChangeValue(-UpgradeGoldCost);
        Client.Hero.SkillPoint!.ChangeValue(-1);
        BaseLevel++;
        Hero?.CalcProperty();
        onDone?.Invoke(true);
    }

    public void Upgrade(int index, int skillID, Action<bool>? onDone)
    {
        if (Hero == null)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Hero", "UpgradeSkill", [Hero.Data.ID, index, skillID], reply =>
        {
            // The values below replace everything that the stacked prices could restore, so a
            // later failure finds nothing to take back.
            simulatedCosts?.Clear();
            // This is the level on display, which already includes simulated levels.
            var old = BaseLevel;
            BaseLevel = reply[0].AsInt();
            Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            Client.Hero.SkillPoint!.SetValue(reply[3].AsInt(), reply[4].AsLong());
            Hero.CalcProperty();
            Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeSkill, Hero.Data.ID, skillID, old, BaseLevel);
        }, success =>
        {
            if (!success)
                TakeBackSimulatedLevel();
            onDone?.Invoke(success);
        });
    }

    void TakeBackSimulatedLevel()
    {
        // Nothing is stacked if the level was never simulated or a reply has already settled it;
        // then there is nothing to undo.
        if (simulatedCosts == null || !simulatedCosts.TryPop(out var gold))
            return;
        // One failure undoes one level. The top of the stack is the price of the latest level, so
        // popping returns the gold in step with the levels.
        BaseLevel--;
        Client.Me.Gold.ChangeValue(gold);
        Client.Hero.SkillPoint!.ChangeValue(1);
        Hero!.CalcProperty();
    }

    public void UpRatingSkill(Action<bool>? onDone) => Client.DataPack.Request("Hero", "UpRatingSkill", [Hero!.Data.ID, Index, Data.ID], reply =>
    {
        // Param depends on the present grade, so the item is updated before TakeSkills, which may
        // bring another grade.
        Param.UpRatingNeedItem?.SetAmount(reply[0].AsInt(), null);
        TakeSkills(reply[1].AsArray());
        Client.EventMgr.SendEvent(EventEnum.Hero_UpRatingSkill, Hero.Data.ID, Data.ID);
    }, onDone);

    public void UnlockSkill(Action<bool>? onDone) => Client.DataPack.Request("Hero", "UnlockSkill", [Hero!.Data.ID, Index, Data.ID], reply =>
    {
        Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
        TakeSkills(reply[2].AsArray());
        Client.EventMgr.SendEvent(EventEnum.Hero_UnlockSkill, Hero.Data.ID, Data.ID);
        Client.EventMgr.SendEvent(EventEnum.Task_UnLockSkill, Data.ID);
    }, onDone);

    void TakeSkills(JArray skills)
    {
        // The hero's properties are calculated only after the new skills are in.
        Hero!.SyncSkill(skills);
        Hero.CalcProperty();
    }

    public bool NotifyEnabled
    {
        get => NotifyMark != null;
        set
        {
            // Setting the same value again keeps the existing mark instead of making a second one.
            if (value == NotifyEnabled)
                return;
            // The old mark is reset before it is dropped, because CheckNotify can't reach it
            // afterwards.
            NotifyMark?.Reset();
            NotifyMark = value ? NotifyMark.Below(Hero!.SkillNotifyMark) : null;
            CheckNotify();
        }
    }

    /// <summary>
    /// Unlike the grey state of SkillAddButton, a function that isn't found counts as locked here
    /// and keeps the mark off.
    /// </summary>
    public void CheckNotify() => NotifyMark?.ChangeNotify(Client.Hero.GetSkillFunc is { Unlocked: true } && CanGrow);

    // For scripts.
    public void OnHeroRatingUp(int old, int now) => CheckNotify();
    public void OnHeroLevelPointChange(int old, int now) => CheckNotify();
    public void OnCheckNotify(EventEnum type, params object[] args) => CheckNotify();
}
