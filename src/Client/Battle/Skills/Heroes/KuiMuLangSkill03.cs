namespace Game;

/// <summary>Every so many attacks take a part of the life.</summary>
public class KuiMuLangSkill03 : SkillUpgradeAttack
{
    public SkillArg HpPct, AttackCount, MaxDamage;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttacks, HpPct, AttackCount, MaxDamage);
}
