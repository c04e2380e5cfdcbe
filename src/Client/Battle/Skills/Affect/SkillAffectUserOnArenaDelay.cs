namespace Game;

public class SkillAffectUserOnArenaDelay : SkillAffectUserOnArenaAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
