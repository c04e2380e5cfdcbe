/*
 * Reads its delay once the skill has spawned, counts it down in late frames, then passes the group
 * to SkillBase.Affect and starts listening for newcomers. The interval subclass reuses the delay,
 * the timer and AffectAll.
 */
namespace Game;

/// <summary>After a delay, affects every character of the skill's sides, and then each one that spawns until the skill ends.</summary>
public class SkillAffectAllCharacterDelay : SkillAffectGroup
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Delay;

    protected float delay;
    protected SkillTicks ticks;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += skillBase_doSkillSpawned;
        skillBase.doSkillDespawn += () => GameEvent.Ins.OnCharacterSpawn -= OnCharacterSpawn;
    }

    protected virtual void skillBase_doSkillSpawned() => delay = Delay.Value(skillBase);

    /// <summary>
    /// Pooled copies are reused, so each use needs a fresh timer.
    /// </summary>
    protected override void OnEnabled() => ticks = default;

    protected override void OnLateFrame()
    {
        if (!ticks.FiresOnce(delay))
            return;
        AffectAll();
        // A handler may have ended the skill during AffectAll; subscribing after doSkillDespawn
        // would leave the pooled copy listening.
        if (skillBase.effective)
            GameEvent.Ins.OnCharacterSpawn += OnCharacterSpawn;
    }

    protected void AffectAll()
    {
        var all = Group(skillBase.skillInfo.affectUnion);
        // Handlers can end the skill midway; the loop stops once its object is inactive.
        for (var i = 0; i < all.Count && Object.ActiveInTree; i++)
            if (IsAlive(all[i]))
                skillBase.Affect(AffectIndex, all[i]);
    }

    void OnCharacterSpawn(CharacterKind type, CharacterCom character)
    {
        if (CharacterUtility.IsInUnion(character, skillBase.skillInfo.affectUnion))
            skillBase.Affect(AffectIndex, character);
    }
}
