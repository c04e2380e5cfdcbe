namespace Game;

/// <summary>The healthy user has special attacks; the wounded one strikes faster and weaker, and heals by it.</summary>
public class SkillWenShuPuSa02 : SkillUpgradeAttack
{
    /// <summary>Who has less of his life is wounded.</summary>
    public SkillArg HpPct;
    public SkillArg AttackSpeedPct, AttackPowerPct, Damage;
    public SkillBase[] SpecificAttack1 = [];
    public SkillCureWhenDamageTarget[] SpecificAttack2 = [];

    BuffOverlayInfo? buffAttackSpeedInfo, buffAttackPowerInfo;

    /// <summary>Unknown until the skill has affected somebody.</summary>
    bool? wounded;

    bool IsWounded(CharacterCom c) => c.characterHealth.HP < HpPct.Value(skillBase) * user.characterHealth.HPMax * .01f;

    protected override void HandleOnSkillAffect(CharacterCom character) => Enter(IsWounded(character), character);

    protected override void OnFrame()
    {
        if (wounded is { } before && IsWounded(user) is var now && now != before)
            Enter(now, user);
    }

    void Enter(bool wounded, CharacterCom character)
    {
        this.wounded = wounded;
        if (wounded)
            Skill2(character);
        else
            Skill1(character);
    }

    void Skill1(CharacterCom character)
    {
        if (buffAttackSpeedInfo is not null)
            character.characterBuff.buffAttackSpeed.StopManual(buffAttackSpeedInfo);
        if (buffAttackPowerInfo is not null)
            character.characterBuff.buffPower.StopManual(buffAttackPowerInfo);
        Upgrade(user, SpecificAttack1, Damage, skillBase.skillInfo.ClientInfo!.Data.Earnings * 100);
    }

    void Skill2(CharacterCom character)
    {
        var attack = character.characterAttack;
        buffAttackSpeedInfo = character.characterBuff.buffAttackSpeed.StartManual(attack.originAttackSpeed * AttackSpeedPct.Value(skillBase) * .01f, "", 0);
        HUDText.SpawnBuff(character, "攻速提升");
        buffAttackPowerInfo = character.characterBuff.buffPower.StartManual(attack.originPower * AttackPowerPct.Value(skillBase) * -.01f, "", 0);
        HUDText.SpawnBuff(character, "攻击下降");
        foreach (var slot in user.characterAttack.AttackSlots)
        {
            var healing = SpecificAttack2[slot.index];
            healing.CurePct = skillBase.skillInfo.args[3]!.Value;
            slot.skillObject = healing.skillBase;
        }
    }
}
