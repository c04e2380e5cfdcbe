namespace GameClient;

/// <summary>One buff of a mantra. It is raised with soul stones, at most to the mantra's level.</summary>
public class MantraBuffInfo(MantraInfo mantra, SkillData skill, int level)
{
    public readonly MantraInfo Mantra = mantra;
    public readonly BuffInfo BuffInfo = new(skill, level);

    public bool Unlocked => BuffInfo.Level > 0;
    public int MaxLevel => Mantra.MaxLevel;
    public bool IsMaxLevel => BuffInfo.Level >= MaxLevel;
    public MantraLevelData LevelData => Client.Mantra.GetLevelData(BuffInfo.Level)!;
    public int UpgradeNeedStone => LevelData.BuffLevel;

    /// <summary>The soul stones that the buff returns when its hero is dismantled.</summary>
    public int SoulStoneConvert => LevelData.SoulStoneConvert;

    public string Description => BuffInfo.GetDescription();

    /// <summary>The description at the next level; null at the highest.</summary>
    public string? NextDescription => IsMaxLevel ? null : new BuffInfo(BuffInfo.Data, BuffInfo.Level + 1).GetDescription();

    public MantraBuffUpgradeState GetUpgradeState(bool useCommonStone)
    {
        var hero = Mantra.Hero;
        var stones = hero.Data.NowSoulStone + (useCommonStone ? Client.Me.CommonSoulStone.Amount : 0);
        return !hero.IsUnlocked ? MantraBuffUpgradeState.Locked
            : IsMaxLevel ? MantraBuffUpgradeState.AlreadyMaxLevel
            : BuffInfo.Level >= Mantra.Level ? MantraBuffUpgradeState.NeedMantraLevel
            : stones < UpgradeNeedStone ? MantraBuffUpgradeState.LessSoulStone
            : MantraBuffUpgradeState.OK;
    }

    /// <summary>Does nothing, and doesn't call back, unless the state is OK. The server takes the hero's own stones first.</summary>
    public void Upgrade(bool useCommonStone, Action<bool>? onDone)
    {
        if (GetUpgradeState(useCommonStone) != MantraBuffUpgradeState.OK)
            return;
        var hero = Mantra.Hero.Data;
        Client.DataPack.Request("Hero", "UpgradeMantraBuff", [hero.ID, Mantra.Data.ID, BuffInfo.Data.ID], reply =>
        {
            var old = BuffInfo.Level;
            SetLevel(reply[0].AsInt());
            hero.Data.SoulStone?.SetAmount(reply[1].AsInt(), null);
            Client.Me.CommonSoulStone.SetAmount(reply[2].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeMantraBuff, hero.ID, BuffInfo.Data.ID, old, BuffInfo.Level);
        }, onDone);
    }

    public void SetLevel(int level)
    {
        BuffInfo.Level = level;
        CheckLevel();
        Mantra.Hero.CalcProperty();
    }

    public void CheckLevel()
    {
        if (BuffInfo.Level <= MaxLevel)
            return;
        BuffInfo.Level = MaxLevel;
        Mantra.Hero.CalcProperty();
    }
}
