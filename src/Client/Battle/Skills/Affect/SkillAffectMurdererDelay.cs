namespace Game;

public class SkillAffectMurdererDelay : SkillAffectMurdererAtSpawned
{
    public float _delay = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
