namespace Game;

public class SkillAffectOverlapAliveOnAttackDelay : SkillAffectOverlapAliveOnAttackAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
