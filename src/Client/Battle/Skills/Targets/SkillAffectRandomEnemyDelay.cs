namespace Game;

public class SkillAffectRandomEnemyDelay : SkillAffectRandomEnemyAtSpawned
{
    public float DelayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
