namespace Game;

/// <summary>The same by chance.</summary>
public class SkillAddSimpleSlienceBuffHaveAChance : SkillAddSimpleSlienceBuff
{
    /// <summary>Per cent.</summary>
    public SkillArg argChance;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (argChance.Value(skillBase) > RandomStream.Rules.Range(0, 100))
            base.HandleOnSkillAffect(character);
    }
}
