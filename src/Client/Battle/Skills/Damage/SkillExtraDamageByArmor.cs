namespace Game;

public class SkillExtraDamageByArmor : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
