namespace Game;

/// <summary>Has a chance to apply damage over time.</summary>
public class SkillBuffHoldDamageHaveAChance : SkillBuffHoldDamage
{
    public SkillArg rate;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (Happens(rate))
            base.HandleOnSkillAffect(character);
    }
}
