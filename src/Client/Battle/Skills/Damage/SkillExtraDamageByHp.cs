namespace Game;

public class SkillExtraDamageByHp : SkillExtraDamage
{
    public SkillArg MaxDamage;

    protected override void OnCreated() => throw new NotImplementedException();
}
