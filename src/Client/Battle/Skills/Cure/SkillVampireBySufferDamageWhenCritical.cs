namespace Game;

/// <summary>Makes critical hits heal the character for the rest of its life. Repeated applications stack.</summary>
public class SkillVampireBySufferDamageWhenCritical : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    /// <summary>The healing in per cent of the damage.</summary>
    public SkillArg Pct;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += character => character.characterHealth.doHurt += HandleOnHurt;

    void HandleOnHurt(CharacterCom sufferer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        if (critical)
            sufferer.characterHealth.Cure(Pct.Value(skillBase) * damage * .01f, sufferer, false);
    }
}
