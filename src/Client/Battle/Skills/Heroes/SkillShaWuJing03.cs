namespace Game;

/// <summary>Attacks may do more, for a time.</summary>
public class SkillShaWuJing03 : SkillUpgradeAttack
{
    public SkillArg Rate, Time;
    public SkillBase[] SpecificAttacks = [];

    protected override void HandleOnSkillAffect(CharacterCom character) => Upgrade(user, SpecificAttacks, Rate, Time);
}
