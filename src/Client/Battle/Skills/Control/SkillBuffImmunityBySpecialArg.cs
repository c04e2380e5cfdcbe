namespace Game;

/// <summary>Reduces the damage that the character takes, if <see cref="Arg"/> is at least 1.</summary>
public class SkillBuffImmunityBySpecialArg : SkillBuffImmunity
{
    public SkillArg Arg;

    protected override void OnSkillAffect(CharacterCom character)
    {
        if (Arg.Value(skillBase) >= 1)
            base.OnSkillAffect(character);
    }
}
