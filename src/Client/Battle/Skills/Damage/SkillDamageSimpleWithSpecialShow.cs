namespace Game;

public class SkillDamageSimpleWithSpecialShow : SkillDamageSimple
{
    public const int SkillDamageMax = 500000;

    protected override void OnCreated() => throw new NotImplementedException();
}
