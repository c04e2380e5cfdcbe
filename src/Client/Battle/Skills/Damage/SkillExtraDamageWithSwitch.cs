namespace Game;

public class SkillExtraDamageWithSwitch : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
