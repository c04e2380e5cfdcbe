namespace Game;

public class SkillDamageVampirism : SkillDamageSimple
{
    public SkillArg DamPctBaseOnHpMax, VampPct, VampValue;

    protected override void OnCreated() => throw new NotImplementedException();
}
