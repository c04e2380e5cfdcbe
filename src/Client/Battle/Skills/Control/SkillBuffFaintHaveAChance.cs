namespace Game;

/// <summary>The same by chance.</summary>
public class SkillBuffFaintHaveAChance : SkillBuffFaint
{
    public SkillArg rate;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (Happens(rate))
            base.HandleOnSkillAffect(character);
    }
}
