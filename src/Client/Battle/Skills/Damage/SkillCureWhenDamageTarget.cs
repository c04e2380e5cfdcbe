namespace Game;

public class SkillCureWhenDamageTarget : SkillDamageSimple
{
    public SkillArg CurePct;

    protected override void OnCreated() => throw new NotImplementedException();
}
