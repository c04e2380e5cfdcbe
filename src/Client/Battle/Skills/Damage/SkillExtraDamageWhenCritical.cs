namespace Game;

public class SkillExtraDamageWhenCritical : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
