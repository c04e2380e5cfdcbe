namespace Game;

public class SkillAffectTeamDelay : SkillAffectTeamLater
{
    public float DelayTime;

    protected override float Delay => DelayTime;
}
