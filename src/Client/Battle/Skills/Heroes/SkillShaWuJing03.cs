namespace Game;

/// <summary>Upgrades normal attacks with a chance of a timed effect.</summary>
public class SkillShaWuJing03 : SkillUpgradeAttack
{
    public SkillArg Rate, Time;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttacks, Rate, Time);
}
