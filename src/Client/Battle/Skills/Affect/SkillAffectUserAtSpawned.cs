namespace Game;

public class SkillAffectUserAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
