namespace Game;

public class SkillAffectMurdererAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
