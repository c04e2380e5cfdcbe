namespace Game;

public class SkillCureWhenDamageWithHpWithSkillEarning : SkillDamageBaseOnHp
{
    public SkillArg Earning, CurePct;

    protected override void OnCreated() => throw new NotImplementedException();
}
