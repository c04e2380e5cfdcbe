namespace Game;

public class SkillExtraDamageToTargetAndSelf : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
