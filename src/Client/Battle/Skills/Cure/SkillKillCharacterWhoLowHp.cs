namespace Game;

/// <summary>Kills those who have little life left.</summary>
public class SkillKillCharacterWhoLowHp : SkillStrike
{
    public SkillAffectIndex AffectIndex;
    public bool IsIgnoreImmunity;

    /// <summary>Who has as much is spared.</summary>
    public SkillArg HpPct;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var health = character.characterHealth;
        if (!character.characterBuff.BuffSpecialSkillImmunity.isAffect && health.HP * 100 / health.HPMax < HpPct.Value(skillBase))
            Deal(character, float.PositiveInfinity, true, HitMarks.ForDie, IsIgnoreImmunity);
    }
}
