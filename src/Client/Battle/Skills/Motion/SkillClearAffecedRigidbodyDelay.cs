namespace Game;

public class SkillClearAffecedRigidbodyDelay : SkillBaseAssist
{
    public float delay;

    protected override void OnCreated() => throw new NotImplementedException();
}
