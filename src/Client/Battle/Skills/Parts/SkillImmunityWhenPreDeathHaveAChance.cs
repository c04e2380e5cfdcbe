namespace Game;

/// <summary>Gives the user a chance to take no damage from a lethal hit, for as long as the skill lasts.</summary>
public class SkillImmunityWhenPreDeathHaveAChance : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>The chance in per cent.</summary>
    public SkillArg Rate;

    /// <summary>The word shown when the user is saved.</summary>
    public string HudText = "";

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;
        skillBase.doSkillDespawn += HandleOnSkillDespawn;
    }

    void HandleOnSkillAffect(CharacterCom character)
    {
        HandleOnSkillDespawn(); // A second application must not give a second chance.
        user.characterHealth.onBeforeHurt += OnBeforeHurt;
    }

    void HandleOnSkillDespawn() => user.characterHealth.onBeforeHurt -= OnBeforeHurt;

    float OnBeforeHurt(CharacterCom sufferer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? customArgs)
    {
        if (sufferer.characterHealth.HP - damage > 0 || Rate.Value(skillBase) < RandomStream.Rules.Range(0, 100))
            return damage;
        HUDText.SpawnBuff(sufferer, HudText);
        return 0;
    }
}
