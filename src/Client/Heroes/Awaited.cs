// As much of these classes as fighters use; each moves to a file of its own.
#pragma warning disable IDE0060
namespace GameClient;

/// <summary>
/// None is the zero value, so a HeroData whose Ethnic was not set reads as None and not as Human.
/// </summary>
public enum EthincType { None, Human, Monster, Immortal }
/// <summary>
/// The numbers are explicit, so the default value 0 matches no member, and Type must be assigned
/// before a comparison with it means anything.
/// </summary>
public enum SpecialEffectType { DamageEffect = 101, SkillLvlEffect = 201 }

public class CareerData
{
    public int ID;
}

public class BaseHeroData
{
    public int ID, InitRank;
    /// <summary>
    /// Both start as empty strings, so code that reads them before they are filled gets no null.
    /// </summary>
    public string Prefab = "", Name = "";
    public CareerData Career;
    public float AttackRate, AttackRange, Earnings, MoveSpeed, BaseHatred, AttackHatred;
}

public class HeroData
{
    public int ID;
    public BaseHeroData Data;
    public EthincType Ethnic;
    public bool IsHero => throw new NotImplementedException();
}

public class HeroInfo
{
    public HeroData Data;
    public LevelModel Level;
    /// <summary>
    /// Starts as an empty list, so a hero without skills can be looped over without a null check.
    /// </summary>
    public List<SkillInfo> Skills = [];
    public PrimaryAttr FightAttr;
    public ExtraBuff FightBuff;
    public int BattlePoint;
    public float ConquestEnemyLife => throw new NotImplementedException();
    public virtual void CalcProperty() => throw new NotImplementedException();
    public Dictionary<int, SkillInfo> GetEquipSkillList() => throw new NotImplementedException();
}

public class SkillData
{
    public string Name = "", Prefab = "";
    public bool IsNullSkill, IsGameSkill, Initiative;
}

public class SkillInfo
{
    public SkillData Data;
    public int Index;
    public bool Unlocked;
    public float CDTime, AttackEarnings;
    public int GetEffectParamCount() => throw new NotImplementedException();
    /// <summary>
    /// The nullable result lets a caller tell a parameter that is absent from one whose value is 0.
    /// </summary>
    public float? GetEffectParam(int index) => throw new NotImplementedException();
}

public abstract class SpecialEffect
{
    public SpecialEffectType Type;
}

public class DamageEffect : SpecialEffect
{
    /// <summary>
    /// The damage comes in and goes out through the same variable, so several effects can be
    /// applied one after another to one running value. Either hero may be null.
    /// </summary>
    public void EffectDamage(ref float damage, HeroInfo? muderer, HeroInfo? target) => throw new NotImplementedException();
}
