namespace Game;

public class SkillAffectTeamDelay : SkillAffectTeamAtSpawned
{
    public float DelayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
