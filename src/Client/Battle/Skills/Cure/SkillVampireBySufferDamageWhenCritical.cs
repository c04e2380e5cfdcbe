namespace Game;

/// <summary>Critical hits cure whom the skill has affected, for the rest of his life and once for each time.</summary>
public class SkillVampireBySufferDamageWhenCritical : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    /// <summary>Per cent of the damage.</summary>
    public SkillArg Pct;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += character => character.characterHealth.doHurt += HandleOnHurt;

    void HandleOnHurt(CharacterCom sufferer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        if (critical)
            sufferer.characterHealth.Cure(Pct.Value(skillBase) * damage * .01f, sufferer, false);
    }
}
