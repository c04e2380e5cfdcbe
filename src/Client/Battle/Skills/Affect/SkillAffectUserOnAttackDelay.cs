namespace Game;

public class SkillAffectUserOnAttackDelay : SkillAffectUserOnAttackAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
