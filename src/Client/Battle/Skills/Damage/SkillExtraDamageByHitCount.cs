namespace Game;

public class SkillExtraDamageByHitCount : SkillExtraDamage
{
    public SkillArg ExtraDamagePerHit;
    public int Mul;

    protected override void OnCreated() => throw new NotImplementedException();
}
