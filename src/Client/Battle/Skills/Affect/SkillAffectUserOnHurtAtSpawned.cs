namespace Game;

public class SkillAffectUserOnHurtAtSpawned : SkillBaseAssist
{
    public SkillArg rate;
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
