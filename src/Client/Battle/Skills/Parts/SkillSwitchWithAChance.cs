namespace Game;

/// <summary>Enables or disables other components of the skill by chance.</summary>
public class SkillSwitchWithAChance : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillBaseAssist[] SkillCompents = [];

    /// <summary>The chance in per cent.</summary>
    public SkillArg Rate;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var on = RandomStream.Rules.Range(0f, 100f) < Rate.Value(skillBase);
        foreach (var part in SkillCompents)
            part.Enable = on;
    }
}
