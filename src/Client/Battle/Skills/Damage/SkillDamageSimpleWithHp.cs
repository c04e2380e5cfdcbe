namespace Game;

public class SkillDamageSimpleWithHp : SkillDamageBaseOnHp
{
    protected override void OnCreated() => throw new NotImplementedException();
}
