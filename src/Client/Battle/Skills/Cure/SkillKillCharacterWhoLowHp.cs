namespace Game;

/// <summary>Kills characters with little life left.</summary>
public class SkillKillCharacterWhoLowHp : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public bool IsIgnoreImmunity;

    /// <summary>Characters below this percentage of their maximum life are killed.</summary>
    [TemplateName("hpPercent")] public SkillArg HpPct;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var health = character.characterHealth;
        if (!character.characterBuff.BuffSpecialSkillImmunity.isAffect && health.HP * 100 / health.HPMax < HpPct.Value(skillBase))
            Deal(character, float.PositiveInfinity, true, HitMarks.ForDie, IsIgnoreImmunity);
    }
}
