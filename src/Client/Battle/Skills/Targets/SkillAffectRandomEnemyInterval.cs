namespace Game;

public class SkillAffectRandomEnemyInterval : SkillAffectRandomEnemyAtSpawned
{
    public SkillArg Interval, During;

    protected override void OnCreated() => throw new NotImplementedException();
}
