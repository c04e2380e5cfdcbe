namespace GameClient;

/// <summary>The kinds of effects with a class of their own, which bears the same name.</summary>
public enum SpecialEffectType
{
    DamageEffect = 101,
    SkillLvlEffect = 201,
}
