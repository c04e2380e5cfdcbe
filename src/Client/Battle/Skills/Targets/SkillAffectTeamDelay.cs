namespace Game;

/// <summary>Affects the user's allies after a delay, even if the skill has ended by then.</summary>
public class SkillAffectTeamDelay : SkillAffectTeamLater
{
    [TemplateName("delay")] public float DelayTime;

    protected override float Delay => DelayTime;
}
