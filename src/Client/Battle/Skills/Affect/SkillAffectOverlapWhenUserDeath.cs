namespace Game;

public class SkillAffectOverlapWhenUserDeath : SkillAffectOverlapAliveDelay
{
    protected override void OnCreated() => throw new NotImplementedException();
}
