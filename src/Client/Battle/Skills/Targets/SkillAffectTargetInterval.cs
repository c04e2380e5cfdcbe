namespace Game;

public class SkillAffectTargetInterval : SkillAffectTargetDelay
{
    public float interval = .5f, during = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
