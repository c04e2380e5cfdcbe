namespace Game;

public class SkillAffectUserOnArenaAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
