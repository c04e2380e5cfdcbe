namespace Game;

public class SkillExtraDamageToWhosPhysicsArmorReduced : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
