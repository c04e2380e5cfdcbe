namespace Game;

public class SkillAffectUserOnHp : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg HpPct0, HpPct1;

    protected override void OnCreated() => throw new NotImplementedException();
}
