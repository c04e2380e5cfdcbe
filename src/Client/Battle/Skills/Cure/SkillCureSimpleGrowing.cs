namespace Game;

/// <summary>Heals by an amount that grows with each use.</summary>
public class SkillCureSimpleGrowing : SkillCure
{
    public int separate = 1;

    /// <summary>The flat power of the formula, and the growth per use in per cent.</summary>
    public SkillArg power;
    [TemplateName("growthPercent")] public SkillArg growthPct;

    readonly Growth growth = new();

    protected override void OnEnabled() => growth.BeginUse();

    public override void Cure(CharacterCom character) =>
        Cure(character, Formula(character, power, out var critical) * growth.Next(growthPct.Value(skillBase)), critical);
}
