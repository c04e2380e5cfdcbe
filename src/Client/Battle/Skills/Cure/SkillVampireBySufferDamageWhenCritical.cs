namespace Game;

/// <summary>
/// Makes critical hits heal the character for as long as the skill lasts, unless they are deadly. Repeated applications stack.
/// </summary>
public class SkillVampireBySufferDamageWhenCritical : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>The healing in per cent of the life that the hit took.</summary>
    [TemplateName("percent")] public SkillArg Pct;

    readonly List<CharacterHealth> affected = [];

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;
        skillBase.doSkillDespawn += HandleOnSkillDespawn;
    }

    void HandleOnSkillAffect(CharacterCom character)
    {
        character.characterHealth.doHurt += HandleOnHurt;
        affected.Add(character.characterHealth);
    }

    void HandleOnSkillDespawn()
    {
        foreach (var character in affected)
            character.doHurt -= HandleOnHurt;
        affected.Clear();
    }

    void HandleOnHurt(CharacterCom sufferer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        var health = sufferer.characterHealth;
        if (critical && health.HP > 0)
            health.Cure(Pct.Value(skillBase) * health.LifeTaken * .01f, sufferer, false);
    }
}
