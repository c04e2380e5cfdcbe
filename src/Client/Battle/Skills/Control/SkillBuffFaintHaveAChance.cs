namespace Game;

/// <summary>Has a chance to make the character faint.</summary>
public class SkillBuffFaintHaveAChance : SkillBuffFaint
{
    public SkillArg rate;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (Happens(rate))
            base.HandleOnSkillAffect(character);
    }
}
