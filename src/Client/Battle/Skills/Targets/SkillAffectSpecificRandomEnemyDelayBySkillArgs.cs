namespace Game;

public class SkillAffectSpecificRandomEnemyDelayBySkillArgs : SkillAffectRandomEnemyAtSpawned
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Arg;
    public float ArgValue, DelayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
