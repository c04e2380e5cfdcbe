namespace Game;

/// <summary>Has a chance to silence the character.</summary>
public class SkillAddSimpleSlienceBuffHaveAChance : SkillAddSimpleSlienceBuff
{
    /// <summary>The chance in per cent.</summary>
    [TemplateName("rate")] public SkillArg argChance;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (argChance.Value(skillBase) > RandomStream.Rules.Range(0, 100))
            base.HandleOnSkillAffect(character);
    }
}
