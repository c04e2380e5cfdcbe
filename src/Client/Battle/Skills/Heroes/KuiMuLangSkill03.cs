namespace Game;

/// <summary>Upgrades normal attacks so that every n-th one deals a share of the target's life.</summary>
public class KuiMuLangSkill03 : SkillUpgradeAttack
{
    [TemplateName("hpPercent")] public SkillArg HpPct;
    public SkillArg AttackCount, MaxDamage;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttacks, HpPct, AttackCount, MaxDamage);
}
