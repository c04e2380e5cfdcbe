namespace Game;

public class SkillSpawnAtUserOffset : SkillBaseAssist
{
    public Vector3 offset;

    protected override void OnCreated() => throw new NotImplementedException();
}
