namespace Game;

/// <summary>Switches other parts of the skill on or off by chance.</summary>
public class SkillSwitchWithAChance : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillBaseAssist[] SkillCompents = [];

    /// <summary>Per cent.</summary>
    public SkillArg Rate;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var on = RandomStream.Rules.Range(0f, 100f) < Rate.Value(skillBase);
        foreach (var part in SkillCompents)
            part.Enable = on;
    }
}
