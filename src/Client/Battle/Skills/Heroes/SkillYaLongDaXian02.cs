/*
 * Chooses a phase from the user's life and applies its attacks, buff, icon and fires. An affect
 * appends Damage to the attack slots and runs Affect at once; after that OnFrame repeats the
 * check, and only a changed phase does any work. Skill1 to Skill3 each stop the buffs that don't
 * belong to their phase, and the end of the skill stops whichever is left.
 */
namespace Game;

/// <summary>
/// Has three phases, shown by the number of fires around the user. Below the first life threshold the user has special attacks, below
/// the second it takes less damage, and below the third it gains critical chance.
/// </summary>
public class SkillYaLongDaXian02 : SkillUpgradeAttack
{
    /// <summary>The thresholds in per cent of the maximum life, in descending order.</summary>
    [TemplateName("hpPercent1")] public SkillArg HpPct1;
    [TemplateName("hpPercent2")] public SkillArg HpPct2;
    [TemplateName("hpPercent3")] public SkillArg HpPct3;
    public SkillArg Damage;
    [TemplateName("damagePercent")] public SkillArg DamagePct;
    public SkillArg Critical;
    [TemplateName("specificAttacks")] public SkillBase[] SpecificAttack = [];
    public SkillBase[] NormalAttack = [];
    public SceneObject[] FoxFire = [];
    public int IconId1, IconId2, IconId3;

    BuffOverlayInfo? buffImmunityInfo, buffCriticalInfo;
    bool _hasAffected;

    /// <summary>0 until the life has fallen below a threshold.</summary>
    int phase;

    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillPreSpawned += _ => Reset();
        skillBase.doSkillDespawn += () =>
        {
            StopImmunity(user);
            StopCritical(user);
        };
    }

    void Reset()
    {
        phase = 0;
        _hasAffected = false;
        foreach (var fire in FoxFire)
            fire.Active = false;
    }

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        // Damage is appended here alone; the later phase changes call Upgrade without values,
        // which keeps the argument count the same.
        foreach (var slot in character.characterAttack.AttackSlots)
            AddArgs(slot, Damage);
        Affect();
        _hasAffected = true;
    }

    protected override void OnFrame()
    {
        if (_hasAffected)
            Affect();
    }

    void Affect()
    {
        // The lowest threshold is tested first, since life below it is below the others too. With
        // thresholds 75, 50 and 25, life at 40% gives phase 2. Above all of them the current phase
        // stays, so healing to 90% doesn't end phase 1.
        var now = IsBelow(HpPct3) ? 3 : IsBelow(HpPct2) ? 2 : IsBelow(HpPct1) ? 1 : phase;
        if (now == phase)
            return;
        phase = now;
        if (phase == 1)
            Skill1(user);
        else if (phase == 2)
            Skill2(user);
        else
            Skill3(user);
        // Phase 1 lights every fire, phase 2 those at index 0 and 1, phase 3 only index 0.
        for (var i = 0; i < FoxFire.Length; i++)
            FoxFire[i].Active = phase == 1 || i < 4 - phase;
    }

    bool IsBelow(SkillArg percent) => user.characterHealth.HP < user.characterHealth.HPMax * percent.Value(skillBase) * .01f;

    void Skill1(CharacterCom character)
    {
        StopImmunity(character);
        StopCritical(character);
        Show(character, SpecificAttack, IconId1);
    }

    void Skill2(CharacterCom character)
    {
        // Phases 1 and 3 stop the immunity buff when they begin, so overwriting the field here
        // loses no running application.
        buffImmunityInfo = character.characterBuff.buffImmunity.StartManual(DamagePct.Value(skillBase), "", 0, 0f);
        StopCritical(character);
        Show(character, NormalAttack, IconId2);
    }

    void Skill3(CharacterCom character)
    {
        StopImmunity(character);
        buffCriticalInfo = character.characterBuff.buffCritical.StartManual(character.characterAttack.originCritical + Critical.Value(skillBase), "", 0);
        Show(character, NormalAttack, IconId3);
    }

    void StopImmunity(CharacterCom character)
    {
        if (buffImmunityInfo is not null)
            character.characterBuff.buffImmunity.StopManual(buffImmunityInfo);
        buffImmunityInfo = null;
    }

    void StopCritical(CharacterCom character)
    {
        if (buffCriticalInfo is not null)
            character.characterBuff.buffCritical.StopManual(buffCriticalInfo);
        buffCriticalInfo = null;
    }

    void Show(CharacterCom character, SkillBase[] attacks, int icon)
    {
        Upgrade(character, attacks);
        character.characterSkill.OnSkillIconChanged?.Invoke(skillBase, icon, 0);
    }
}
