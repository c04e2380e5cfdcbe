namespace GameClient;

/// <summary>One talent of one hero, in use or discarded.</summary>
public class TalentInfo(HeroInfo hero, TalentData data, int rating, int index) : NotifySource
{
    public readonly HeroInfo Hero = hero;
    public readonly TalentData Data = data;
    public readonly int Rating = rating;

    /// <summary>The position among the hero's talents, or among the discarded ones.</summary>
    public int Index = index;

    /// <summary>0 until the talent is unlocked.</summary>
    public int Level { get; private set; }

    public TalentInfo(HeroInfo hero, int talentID, int rating, int index)
        : this(hero, Client.Talent[talentID] ?? Client.Talent.NullTalent, rating, index) { }

    public bool Unlocked => !Data.IsNullTalent && Level >= 1;
    public TalentLevelData LevelData => Client.Talent.GetLevelData(Rating, Level)!;

    /// <summary>In powder.</summary>
    public int UpgradeSoulStoneCost => LevelData.Upgrade;

    /// <summary>The limit rises with the hero's stars.</summary>
    public int MaxLevel => Hero.Rank.Data.TalentMaxLevel;
    public bool IsMaxLevel => Level >= MaxLevel;
    public int ResetReturnPowder => (int)MathF.Floor(LevelData.Total * Client.Talent.ResetReturnPowderRate);

    public PrimaryAttr BaseAttr => Data.BaseAttr * Factor;
    public PrimaryAttr PercentAttr => Data.PercentAttr * Factor;
    public ExtraBuff BaseBuff => Data.BaseBuff * Factor;
    public ExtraBuff PercentBuff => Data.PercentBuff * Factor;
    float Factor => LevelData.RkRatio * LevelData.LvRatio;

    /// <summary>The first of the talent's effects, as "攻击：+8".</summary>
    public string attrName
    {
        get
        {
            string[] effects =
            [
                BaseAttr.ToFloat().ToString("{0}+{1}"),
                PercentAttr.ToFloat2().ToString1("{0}+{1}%"),
                BaseBuff.ToFloat2().ToString("{0}+{1}"),
                PercentBuff.ToFloat2().ToString("{0}+{1}%"),
            ];
            return Array.Find(effects, effect => effect != "")?.Trim() ?? "";
        }
    }

    /// <summary>The same effect at the next level; null at the highest.</summary>
    public string? NextEffect => IsMaxLevel ? null : new TalentInfo(Hero, Data, Rating, Index).AtLevel(Level + 1).attrName;

    /// <param name="baseColor">Hexadecimal digits; null or empty for no colour.</param>
    public string GetDetail(string? baseColor) => string.IsNullOrEmpty(baseColor) ? attrName : $"<color=#{baseColor}>{attrName}</color>";

    public void SetLevel(int level)
    {
        AtLevel(level);
        Hero.CalcProperty();
    }

    /// <summary>Sets the level within its limit without recomputing the hero.</summary>
    internal TalentInfo AtLevel(int level)
    {
        Level = Data.IsNullTalent ? level : Math.Min(level, MaxLevel);
        return this;
    }

    /// <summary>Call after the hero's stars have changed.</summary>
    public void CheckLevel()
    {
        if (Level > MaxLevel)
            SetLevel(MaxLevel);
    }

    public bool CanUpgrade => GetUpgradeState() == TalentUpgradeState.CanUpgrade;

    public TalentUpgradeState GetUpgradeState() =>
        IsMaxLevel ? TalentUpgradeState.MaxLevel
        : Client.Me.CommonSoulStuff.Amount >= UpgradeSoulStoneCost ? TalentUpgradeState.CanUpgrade
        : TalentUpgradeState.NoSoulStone;

    public void Upgrade(Action<bool>? onDone) => Client.DataPack.Request("Hero", "UpgradeTalent", [Hero.Data.ID, Index], reply =>
    {
        var powder = Client.Me.CommonSoulStuff;
        var oldLevel = Level;
        var oldPowder = powder.Amount;
        Level = reply[0].AsInt();
        powder.SetAmount(reply[1].AsInt(), null);
        Hero.CalcProperty();
        Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeTalent, Hero.Data.ID, Index, oldLevel, Level, oldPowder - powder.Amount);
    }, onDone);

    protected override bool IsLit => CanUpgrade && Client.Hero.GetTalentFunc is { Unlocked: true };
    protected override NotifyMark?[] ParentMarks => [Hero.TalentNotifyMark];

    public override void CheckNotify()
    {
        bool wasLit = NotifyMark;
        base.CheckNotify();
        if (!wasLit && NotifyMark)
            Client.EventMgr.SendEvent(EventEnum.Hero_CanUpgradeTalent, Hero.Data.ID);
    }

    public JObject toJson() => new() { ["TalentID"] = Data.ID, ["Level"] = Level, ["Rating"] = Rating };
    public JArray toArray() => [Data.ID, Level, Rating];
}
