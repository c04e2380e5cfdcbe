namespace GameClient;

/// <summary>Each value is also the name of the effect's class.</summary>
public enum SpecialEffectType
{
    DamageEffect = 101,
    SkillLvlEffect = 201,
}
