namespace Game;

public class SkillExtraDamageToWhoLowestHp : SkillExtraDamage
{
    protected override void OnCreated() => throw new NotImplementedException();
}
