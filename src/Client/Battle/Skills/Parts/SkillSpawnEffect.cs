namespace Game;

public class SkillSpawnEffect : SkillBaseAssist
{
    public bool NeedFollow;
    public SceneObject Effect;

    protected override void OnCreated() => throw new NotImplementedException();
}
