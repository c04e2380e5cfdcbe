namespace GameClient;

/// <summary>A skill of a hero: its grade and level, and what the hero's growth adds to it.</summary>
public partial class SkillInfo : BuffInfo
{
    readonly List<HeroSkillBuffData>? skillBuffs;

    /// <summary>Null for skills that belong to a fight rather than a hero.</summary>
    public readonly HeroInfo? Hero;

    /// <summary>The index among the hero's skills.</summary>
    public int Index;
    public int Rating = 1;
    public bool unlocked;

    /// <summary>In seconds.</summary>
    public float CDTimePlus;

    /// <summary>The factor by which the fighter's power contributes.</summary>
    public float AttackEarnings;

    /// <summary>What is added to the effect parameters and to their growth.</summary>
    public readonly List<float?> EffectParams_a = [], EffectParams_b = [];

    /// <summary>The level that the player has paid for, and the bonus levels.</summary>
    public int BaseLevel, ExtraLevel;

    public SkillInfo(int skillID) : this(null, skillID, 0) { }
    public SkillInfo(HeroInfo? hero, int skillID, int index) : this(hero, Client.Skill[skillID]!, index) { }
    public SkillInfo(HeroInfo? hero, SkillData data, int index, int level) : this(hero, data, index) => BaseLevel = level;

    public SkillInfo(HeroInfo? hero, SkillData data, int index) : base(data)
    {
        (Hero, Index) = (hero, index);
        skillBuffs = Client.Skill.GetSkillBuffData(data.ID, Rating);
        CalcBaseAttr();
    }

    /// <summary>Monster skills are always unlocked.</summary>
    public bool Unlocked
    {
        get => unlocked || Hero is not { Data.IsHero: true };
        set => unlocked = value;
    }

    /// <summary>Cooldowns and battle power use this sum; effects use the level that was last set.</summary>
    public override int Level => BaseLevel + ExtraLevel;

    /// <summary>Whether the tables are made for effects of heroes that follow the level. Else they stay as at the first.</summary>
    internal static bool DoEffectsGrow => Client.System.GetMiscValue("Hero.SkillLevelEffect") != "";

    /// <summary>Lets the effects follow the present level, too. Demons have learnt none: how strong their skills are, their stage has set.</summary>
    internal void ApplyLevel()
    {
        if (BaseLevel > 0 && DoEffectsGrow)
            base.Level = Level;
    }

    public virtual float CDTime => CDTimePlus + Data.CDTime + Data.CDTimeDamping * (Level - 1);

    /// <summary>The cool-down that the next level brings.</summary>
    internal float NextCDTime => CDTime + Data.CDTimeDamping * (1 + biographyShare);

    protected override string DescriptionText => TextOf(Rating, 0);

    public bool IsMaxRating => Rating >= Data.MaxRating;
    public int MaxLevel => Hero == null ? Level : Data.GetSkillParam(Rating)?.MaxLevel ?? 0;
    public bool IsMaxLevel => BaseLevel >= MaxLevel;
    public bool IsReachHeroLevel => Hero != null && BaseLevel >= Math.Max(Hero.Level, 1);

    /// <summary>Returns the description that the skill has at another grade or at a later level.</summary>
    public string GetDescription(int grade, int levelsAhead = 0) =>
        SkillData.FillIn(TextOf(grade, levelsAhead), GetEffectParamCount(), i => SkillData.Short(GetEffectParam(i, grade, levelsAhead)));

    string TextOf(int grade, int levelsAhead) =>
        SkillData.FillInDamage(Data.GetSkillParam(grade)?.Description ?? Data.Description, AttackEarnings, GetEffectParam(0, grade, levelsAhead));

    public override float? GetEffectParam(int index) => GetEffectParam(index, Rating);

    float? GetEffectParam(int index, int grade, int levelsAhead = 0)
    {
        if (Data.GetSkillParam(grade) is not { } row || index >= row.EffectParams_a.Count)
            return null;
        return Sum(row.EffectParams_a, EffectParams_a, index) + (Sum(row.EffectParams_b, EffectParams_b, index) ?? 0) * (EffectLevel - 1 + levelsAhead);
    }

    static float? Sum(List<float?> own, List<float?> bonus, int index)
    {
        var more = index < bonus.Count ? bonus[index] : null;
        return own[index] is { } value ? value + (more ?? 0) : more;
    }

    /// <param name="array">[skill, grade, unlocked, level]; without the last, the level is 1.</param>
    public void InitInfo(JArray array, int index)
    {
        Rating = array[1].AsInt();
        unlocked = array[2].AsBool();
        BaseLevel = array.Count > 3 ? array[3].AsInt() : 1;
        Index = index;
    }

    public JArray ToJsonArray() => [Data.ID, Rating, unlocked];

    /// <summary>Resets the skill's bonuses.</summary>
    public void CalcBaseAttr()
    {
        ExtraLevel = 0;
        CDTimePlus = 0;
        biographyShare = 0;
        AttackEarnings = Data.Earnings;
        EffectParams_a.Clear();
        EffectParams_b.Clear();
        for (var i = GetEffectParamCount(); i > 0; i--)
        {
            EffectParams_a.Add(null);
            EffectParams_b.Add(null);
        }
        if (skillBuffs == null)
            return;
        foreach (var buff in skillBuffs)
        {
            CDTimePlus += buff.CDTime;
            AttackEarnings += buff.AttackEarnings;
            for (var i = 0; i < EffectParams_a.Count && i < buff.EffectParams.Count; i++)
                if (buff.EffectParams[i] is { } value)
                    EffectParams_a[i] = (EffectParams_a[i] ?? 0) + value;
        }
    }
}
