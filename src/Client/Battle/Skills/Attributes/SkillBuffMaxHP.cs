/*
 * When the chosen affect event fires, one computed gain feeds both a timed maximum-life buff and
 * an immediate addition to current life.
 */
namespace Game;

/// <summary>Raises the maximum life and heals by the same amount.</summary>
public class SkillBuffMaxHP : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time;
    [TemplateName("percent")] public SkillArg pct;
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c)
    {
        // With originHPMax 2000 and pct 10, gain is 200.
        var gain = c.characterHealth.originHPMax * pct.Value(skillBase) / 100;
        BuffMaxHP.ChangeMaxHP(c, time.Value(skillBase), gain, "", IconId);
        c.characterHealth.HP += gain;
    }
}
