namespace Game;

public class SkillAutoDespawnBySkillArgsTime : SkillBaseAssist
{
    public SkillArg time;
    public bool despawnWithHitEffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
