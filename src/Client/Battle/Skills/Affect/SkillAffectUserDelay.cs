namespace Game;

public class SkillAffectUserDelay : SkillAffectUserAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
