namespace Game;

public class SkillChangeHP : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public bool IsChange, ChangeByPct;
    public SkillArg HP, Pct;
    public bool Add;

    protected override void OnCreated() => throw new NotImplementedException();
}
