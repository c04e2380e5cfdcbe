namespace Game;

public class SkillDamageDelay : SkillDamageSimple
{
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
