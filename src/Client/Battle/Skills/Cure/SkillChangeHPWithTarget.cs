namespace Game;

public class SkillChangeHPWithTarget : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex, sendAffectIndex;
    public SkillArg IsMaxHp;

    protected override void OnCreated() => throw new NotImplementedException();
}
