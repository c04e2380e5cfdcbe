namespace Game;

/// <summary>Shows another icon for the skill of whom it affects.</summary>
public class SkillChangeIcon : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int IconId;
    public SkillArg Time;

    /// <summary>The icon stays.</summary>
    public bool WithOutTime;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (character && IconId != 0 && character.characterSkill.OnSkillIconChanged is { } changed)
            changed(skillBase, IconId, WithOutTime ? 0 : Time.Value(skillBase));
    }
}
