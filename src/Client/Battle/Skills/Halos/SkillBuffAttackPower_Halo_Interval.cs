namespace Game;

/// <summary>A halo that changes attack power and logs it before and after.</summary>
public class SkillBuffAttackPower_Halo_Interval : SkillBuffAttackPower_Halo
{
    protected override void Begin(CharacterCom c, float change)
    {
        c.Log(" Power Before: {0}", c.characterAttack.Power);
        base.Begin(c, change);
        c.Log(" Power After: {0}", c.characterAttack.Power);
    }
}
