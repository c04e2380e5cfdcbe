namespace Game;

public class SkillAffectTeamArgDelay : SkillAffectTeamAtSpawned
{
    public SkillArg DelayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
