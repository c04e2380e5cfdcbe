namespace Game;

/// <summary>Affects the user's allies after a delay that may be a parameter, even if the skill has ended by then.</summary>
public class SkillAffectTeamArgDelay : SkillAffectTeamLater
{
    [TemplateName("delay")] public SkillArg DelayTime;

    protected override float Delay => DelayTime.Value(skillBase);
}
