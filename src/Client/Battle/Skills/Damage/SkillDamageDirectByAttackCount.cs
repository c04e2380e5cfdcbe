namespace Game;

/// <summary>Makes the damage of every n-th attack direct.</summary>
public class SkillDamageDirectByAttackCount : SkillDamageSimple
{
    public SkillArg DirectCount;

    public override void DamageObjectOnce(CharacterCom character)
    {
        IsDirect = user.characterAttack.Swings % (int)DirectCount.Value(skillBase) == 0;
        base.DamageObjectOnce(character);
    }
}
