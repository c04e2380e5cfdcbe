namespace Game;

/// <summary>Changes the look of the skill's user, regardless of which character is affected.</summary>
public abstract class SkillChangeLook : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Time;

    /// <summary>The look lasts as long as the skill, not for a time.</summary>
    public bool Passive;

    protected virtual float Seconds => Time.Value(skillBase);

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (Passive)
            Change(user.characterRenderer);
        else
            Change(user.characterRenderer, Seconds);
    }

    protected override void OnDisabled()
    {
        if (Passive && user)
            ChangeBack(user.characterRenderer);
    }

    protected abstract void Change(CharacterRenderer look);
    protected abstract void Change(CharacterRenderer look, float seconds);
    protected abstract void ChangeBack(CharacterRenderer look);
}
