namespace Game;

/// <summary>The same; a parameter says how much of the user's power counts.</summary>
public class SkillBuffHoldCure_EarnFromSkillArg : SkillBuffHoldCure
{
    public SkillArg earing;

    protected override float Earning => earing.Value(skillBase);
}
