namespace Game;

public class SkillBishuiJinJingShou02 : SkillBaseAssist
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time;
    public MatFloatScaleByCurve Curve;

    protected override void OnCreated() => throw new NotImplementedException();
}
