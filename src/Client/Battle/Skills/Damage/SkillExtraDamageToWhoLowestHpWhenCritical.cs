namespace Game;

public class SkillExtraDamageToWhoLowestHpWhenCritical : SkillExtraDamageToWhoLowestHp
{
    protected override void OnCreated() => throw new NotImplementedException();
}
