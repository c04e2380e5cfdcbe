namespace Game;

/// <summary>Takes the delay from a parameter.</summary>
public class SkillAffectTeamArgDelay : SkillAffectTeamLater
{
    public SkillArg DelayTime;

    protected override float Delay => DelayTime.Value(skillBase);
}
