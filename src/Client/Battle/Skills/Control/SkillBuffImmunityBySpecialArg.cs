namespace Game;

/// <summary>The same if a parameter is 1 or more.</summary>
public class SkillBuffImmunityBySpecialArg : SkillBuffImmunity
{
    public SkillArg Arg;

    protected override void OnSkillAffect(CharacterCom character)
    {
        if (Arg.Value(skillBase) >= 1)
            base.OnSkillAffect(character);
    }
}
