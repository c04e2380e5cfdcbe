namespace Game;

/// <summary>Ends the character's immunities if <see cref="Arg"/> is at least <see cref="ArgValue"/>.</summary>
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
