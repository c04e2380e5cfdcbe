namespace Game;

/// <summary>The same if a parameter is large enough.</summary>
public class SkillBreakImmunityBySkillArg : SkillBreakImmunity
{
    public SkillArg Arg;
    public float ArgValue;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (Arg.Value(skillBase) >= ArgValue)
            base.HandleOnSkillAffect(character);
    }
}
