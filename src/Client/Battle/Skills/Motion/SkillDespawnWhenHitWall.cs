namespace Game;

public class SkillDespawnWhenHitWall : SkillBaseAssist
{
    public bool despawnWithEffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
