/*
 * Switches the user between two attack sets as its life crosses the HpPct threshold. The first
 * affect sets wounded through Enter; from then on OnFrame compares it with the current life and
 * calls Enter again only on a change. Enter first undoes the previous buffs, then Skill2 sets up
 * the wounded phase or Skill1 the healthy one.
 */
namespace Game;

/// <summary>Gives a healthy user special attacks. A wounded user attacks faster and weaker, and the attacks heal it.</summary>
public class SkillWenShuPuSa02 : SkillUpgradeAttack
{
    /// <summary>Below this percentage of its maximum life the user counts as wounded.</summary>
    [TemplateName("hpPercent")] public SkillArg HpPct;
    [TemplateName("attackSpeedPercent")] public SkillArg AttackSpeedPct;
    [TemplateName("attackPowerPercent")] public SkillArg AttackPowerPct;
    public SkillArg Damage;
    public SkillBase[] SpecificAttack1 = [];
    public SkillCureWhenDamageTarget[] SpecificAttack2 = [];

    BuffOverlayInfo? buffAttackSpeedInfo, buffAttackPowerInfo;

    /// <summary>Null until the skill has affected a character.</summary>
    bool? wounded;

    bool IsWounded(CharacterCom c) => c.characterHealth.HP < HpPct.Value(skillBase) * user.characterHealth.HPMax * .01f;

    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillDespawn += () =>
        {
            Recover(user);
            wounded = null;
        };
    }

    protected override void HandleOnSkillAffect(CharacterCom character) => Enter(IsWounded(character), character);

    /// <summary>
    /// While wounded is null the pattern fails, so nothing is switched before the first affect. An
    /// unchanged state doesn't restart the buffs each frame.
    /// </summary>
    protected override void OnFrame()
    {
        if (wounded is { } before && IsWounded(user) is var now && now != before)
            Enter(now, user);
    }

    void Enter(bool wounded, CharacterCom character)
    {
        this.wounded = wounded;
        // Must come before Skill2, which overwrites both buff fields; the old applications could
        // then no longer be stopped.
        Recover(character);
        if (wounded)
            Skill2(character);
        else
            Skill1();
    }

    /// <summary>Ends what the wounded phase has changed.</summary>
    void Recover(CharacterCom character)
    {
        if (buffAttackSpeedInfo is not null)
            character.characterBuff.buffAttackSpeed.StopManual(buffAttackSpeedInfo);
        if (buffAttackPowerInfo is not null)
            character.characterBuff.buffPower.StopManual(buffAttackPowerInfo);
        buffAttackSpeedInfo = buffAttackPowerInfo = null;
    }

    void Skill1() => Upgrade(user, SpecificAttack1, Damage, skillBase.skillInfo.ClientInfo!.Data.Earnings * 100);

    /// <summary>
    /// The buff values are offsets taken from the original attributes: with AttackPowerPct 30 and
    /// an originPower of 200, the power buff gets -60. The slots' arguments stay as they are; the
    /// cure percentage comes from this skill's args[3], which must exist and not be null.
    /// </summary>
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
