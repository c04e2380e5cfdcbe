namespace Game;

/// <summary>Raises the affected character's event for changing a skill icon.</summary>
public class SkillChangeIcon : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public int IconId;
    public SkillArg Time;

    /// <summary>When set, the change has no time limit.</summary>
    public bool WithOutTime;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (character && IconId != 0 && character.characterSkill.OnSkillIconChanged is { } changed)
            changed(skillBase, IconId, WithOutTime ? 0 : Time.Value(skillBase));
    }
}
