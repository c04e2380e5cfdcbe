namespace GameClient;

/// <summary>
/// A skill at a level that changes a hero's attributes, as used by offices, titles, potions, combos and mantras. Hero skills derive
/// from it.
/// </summary>
public class BuffInfo
{
    int level;

    /// <summary>Null if the skill id is unknown.</summary>
    public SkillData Data;

    /// <summary>0 for a permanent buff.</summary>
    public long EndTime;

    public BuffInfo(SkillData data) => Data = data;
    public BuffInfo(SkillData data, int level) : this(data) => Level = level;
    public BuffInfo(int skillID) : this(Client.Skill[skillID]!) { }

    /// <param name="json">{"ID", "Level"}</param>
    public BuffInfo(JObject json) : this(json["ID"].AsInt()) => Level = json["Level"].AsInt();

    public virtual int Level { get => level; set => level = Math.Max(value, 0); }

    /// <summary>The level that was set, at least 1.</summary>
    protected int EffectLevel => Math.Max(level, 1);

    /// <summary>The description before its numbers are filled in.</summary>
    protected virtual string DescriptionText => Data.Description;

    public virtual float? GetEffectParam(int index) => Data.GetEffectParam(index, Level, 1);
    public int GetEffectParamCount() => Data.GetEffectParamCount(1);
    public string GetDescription() => SkillData.FillIn(DescriptionText, GetEffectParamCount(), i => SkillData.Short(GetEffectParam(i)));

    /// <summary>Applies the skill's keywords to both sets in order, each with the effect parameter at the same index.</summary>
    public void ApplySkillAttr(ref PrimaryAttr baseAttr, ref ExtraBuff baseBuff)
    {
        if (Data == null || Data.IsGameSkill)
            return;
        var keywords = Data.Prefab.AsSpan();
        var place = 0;
        foreach (var range in keywords.Split('|'))
            if (GetEffectParam(place++) is { } amount)
                Apply(keywords[range], amount, ref baseAttr, ref baseBuff);
    }

    static void Apply(ReadOnlySpan<char> keyword, float amount, ref PrimaryAttr attr, ref ExtraBuff buff)
    {
        var factor = amount / 100 + 1;
        switch (keyword)
        {
            case "AddAttr":
                attr.Life *= factor;
                attr.Attack *= factor;
                attr.Armor *= factor;
                break;
            case "AddLifePct": attr.Life *= factor; break;
            case "AddLife": attr.Life += amount; break;
            case "AddAttackPct": attr.Attack *= factor; break;
            case "AddAttack": attr.Attack += amount; break;
            case "AddArmorPct": attr.Armor *= factor; break;
            case "AddPArmor": attr.Armor += amount; break;
            case "AddMoveSpeed": attr.MoveSpeed *= factor; break;
            case "AddAttackRate": attr.AttackRate *= factor; break;
            case "AddCriticalPct": buff.Critical *= factor; break;
            case "AddCritical": buff.Critical += amount; break;
            case "AddCriticalLvPct": buff.CriticalLv *= factor; break;
            case "AddDeCriticalPct": buff.DeCritical *= factor; break;
            case "AddDeCritical": buff.DeCritical += amount; break;
            case "AddVampirismPct": buff.Vampirism *= factor; break;
            case "AddPVampirism": buff.Vampirism += amount; break;
            case "AddDeArmorPct": buff.DeArmor *= factor; break;
            case "AddDeArmor": buff.DeArmor += amount; break;
            case "AddHitPct": buff.Hit *= factor; break;
            case "AddHit": buff.Hit += amount; break;
            case "AddDodgePct": buff.Dodge *= factor; break;
            case "AddDodge": buff.Dodge += amount; break;
            case "AddDeDamagePct": buff.DeDamage *= factor; break;
            case "AddDeDamage": buff.DeDamage += amount; break;
        }
    }
}
