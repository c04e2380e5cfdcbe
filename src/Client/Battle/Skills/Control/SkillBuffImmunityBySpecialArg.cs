namespace Game;

/// <summary>Grants the immunity only if <see cref="Arg"/> is at least 1.</summary>
public class SkillBuffImmunityBySpecialArg : SkillBuffImmunity
{
    public SkillArg Arg;

    protected override void OnSkillAffect(CharacterCom character)
    {
        if (Arg.Value(skillBase) >= 1)
            base.OnSkillAffect(character);
    }
}
