namespace Game;

/// <summary>Applies healing over time, with the factor on the user's power taken from a parameter.</summary>
public class SkillBuffHoldCure_EarnFromSkillArg : SkillBuffHoldCure
{
    [TemplateName("earning")] public SkillArg earing;

    protected override float Earning => earing.Value(skillBase);
}
