namespace Game;

public class SkillAutoDespawn : SkillBaseAssist
{
    public float time = 1;
    public bool despawnWithHitEffect;

    protected override void OnCreated() => throw new NotImplementedException();
    public void DoDespawn() => throw new NotImplementedException();
}
