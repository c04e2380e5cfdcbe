namespace Game;

public class SkillAffectUserOnHurtDelay : SkillAffectUserOnHurtAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
