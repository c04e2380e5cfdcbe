namespace Game;

/// <summary>Lets an animated material last as long as the skill's effect.</summary>
public class SkillBishuiJinJingShou02 : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time;
    public MatFloatScaleByCurve Curve;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptAffectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom character) => Curve.TotalTime = Time.Value(skillBase);
}
