namespace Game;

public class SkillAffectTargetDelay : SkillAffectTargetAtSpawn
{
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
