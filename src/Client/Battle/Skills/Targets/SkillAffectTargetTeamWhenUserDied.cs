namespace Game;

public class SkillAffectTargetTeamWhenUserDied : SkillAffectTargetTeamDelay
{
    protected override void OnCreated() => throw new NotImplementedException();
}
