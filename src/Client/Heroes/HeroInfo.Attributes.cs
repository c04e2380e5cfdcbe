namespace GameClient;

public partial class HeroInfo
{
    public const int PowerPerSkillLevel = 5;

    /// <summary>The hero's own attributes, and the bonuses added to them.</summary>
    public PrimaryAttr BaseAttr, PlusAttr;
    public ExtraBuff BaseBuff, PlusBuff;

    /// <summary>The sum of both, as shown to the player.</summary>
    public PrimaryAttr TotalAttr;
    public ExtraBuff TotalBuff;

    /// <summary>The attributes with team effects, and the final attributes used in fights.</summary>
    public PrimaryAttr HideAttr, FightAttr;
    public ExtraBuff HideBuff, FightBuff;

    /// <summary>The battle power, without team effects.</summary>
    public int BattlePoint;

    /// <summary>How far <see cref="Foresee"/> looks ahead; 0 otherwise.</summary>
    int levelsAhead, starsAhead;

    /// <summary>The gold for killing this hero.</summary>
    public int KillGoldReward
    {
        get
        {
            var data = Data.Data;
            return (int)MathF.Ceiling(Rank * data.GoldReward_a + Rating * data.GoldReward_b + Level * data.GoldReward_c);
        }
    }

    /// <summary>Returns the attributes and the battle power that the hero will have with more levels or stars.</summary>
    public (PrimaryAttr Attr, int BattlePoint) Foresee(int levels, int stars)
    {
        (levelsAhead, starsAhead) = (levels, stars);
        CalcOwnProperty();
        var ahead = (TotalAttr, BattlePoint);
        (levelsAhead, starsAhead) = (0, 0);
        CalcOwnProperty();
        return ahead;
    }

    /// <summary>Recomputes all attributes and the battle power. Call it after any of their inputs has changed.</summary>
    public virtual void CalcProperty()
    {
        CalcOwnProperty();
        (HideAttr, HideBuff) = (BaseAttr, BaseBuff);
        Apply(ComboSkillInfos, ref HideAttr, ref HideBuff);
        if (Artifact != null)
            HideAttr += Artifact.Attr;
        if (Buffs != null)
            foreach (var buff in Buffs)
                if (buff.Data is { IsNullSkill: false })
                    buff.ApplySkillAttr(ref HideAttr, ref HideBuff);
        FightAttr = (HideAttr + PlusAttr).ToInt();
        FightBuff = (HideBuff + PlusBuff).ToInt();
        Client.EventMgr.SendEvent(EventEnum.Hero_CalcProperty, this);
    }

    /// <summary>Computes what does not depend on the hero's team.</summary>
    void CalcOwnProperty()
    {
        BaseAttr = CalcBaseAttr();
        BaseBuff = 0;
        ApplyMeridian();
        PlusAttr = 0;
        PlusBuff = 0;
        ApplyTalents();
        AddEquipAttrs();
        foreach (var skill in Skills)
            skill.CalcBaseAttr();
        if (HeroSpecialSkill is { Data: { } special })
        {
            PlusAttr = PlusAttr + BaseAttr * special.PercentAttr / 100 + special.BaseAttr;
            PlusBuff = PlusBuff + BaseBuff * special.PercentBuff / 100 + special.BaseBuff;
        }
        ApplyHistorys();
        ApplySuits();
        foreach (var skill in Skills)
            skill.ApplyLevel();
        ApplyMantras();
        Apply(OwnComboSkillInfos, ref PlusAttr, ref PlusBuff);
        TotalAttr = (BaseAttr + PlusAttr).ToInt();
        TotalBuff = (BaseBuff + PlusBuff).ToInt();
        CalcBattlePoint();
    }

    void Apply(List<ComboSkillInfo>? combos, ref PrimaryAttr attr, ref ExtraBuff buff)
    {
        if (combos == null)
            return;
        foreach (var combo in combos)
            if (combo.SkillInfo.Data is { IsNullSkill: false } && combo.ComboSkillData.CheckHero(this))
                combo.SkillInfo.ApplySkillAttr(ref attr, ref buff);
    }

    /// <summary>Computes the base attributes from kind, level, stars and rating.</summary>
    public PrimaryAttr CalcBaseAttr()
    {
        var (data, rating) = (Data.Data, Rating.Data);
        return new()
        {
            Life = Grown(data.Life_a, data.Life_b, data.Life_c) + rating.Life,
            Attack = Grown(data.Attack_a, data.Attack_b, data.Attack_c) + rating.Attack,
            Armor = Grown(data.Armor_a, data.Armor_b, data.Armor_c) + rating.Armor,
            MoveSpeed = data.MoveSpeed,
            AttackRate = data.AttackRate,
        };
    }

    float Grown(float start, float forLevels, float forStars) =>
        start + (1 + (Level + levelsAhead - 1) * forLevels) * (1 + (Rank + starsAhead - 1) * forStars);

    public void CalcBattlePoint()
    {
        var (attr, buff) = (TotalAttr, TotalBuff);
        var power = (attr.Life + attr.Armor + attr.Armor + (attr.Attack + attr.Attack) * 13.3f) * .125f;
        power += (buff.Critical + buff.CriticalLv + buff.DeCritical + buff.Vampirism + buff.DeArmor + buff.Hit + buff.Dodge + buff.DeDamage) * .5f;
        foreach (var skill in Skills)
            if (skill.Unlocked)
                power += PowerPerSkillLevel * skill.Level;
        foreach (var talent in Talents)
            if (talent.Unlocked)
                power += 10 * talent.Level;
        foreach (var history in Historys)
            if (history is { Equiped: true })
                power += 10 * history.Data.Amount.Amount;
        BattlePoint = (int)power;
    }
}
