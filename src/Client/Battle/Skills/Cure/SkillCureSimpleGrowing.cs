namespace Game;

/// <summary>A cure that grows from use to use.</summary>
public class SkillCureSimpleGrowing : SkillCure
{
    public int separate = 1;

    /// <summary>The growth is per cent for each level.</summary>
    public SkillArg power, growthPct;

    readonly Growth growth = new();

    protected override void OnEnabled() => growth.BeginUse();

    public override void Cure(CharacterCom character) =>
        Cure(character, Formula(character, power, out var critical) * growth.Next(growthPct.Value(skillBase)), critical);
}
