namespace Game;

/// <summary>Swaps a hero's normal attacks for special ones for the rest of the fight.</summary>
public abstract class SkillUpgradeAttack : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom character);

    /// <param name="attacks">The new template of each attack slot.</param>
    /// <param name="more">Values appended to the parameters of each slot.</param>
    protected void Upgrade(CharacterCom whose, SkillBase[] attacks, params ReadOnlySpan<SkillArg> more)
    {
        foreach (var slot in whose.characterAttack.AttackSlots)
        {
            slot.skillObject = attacks[slot.index];
            AddArgs(slot, more);
        }
    }

    protected void AddArgs(CharacterAttackSlot slot, params ReadOnlySpan<SkillArg> more)
    {
        var args = new float?[slot.args.Length + more.Length];
        slot.args.CopyTo(args, 0);
        for (var i = 0; i < more.Length; i++)
            args[slot.args.Length + i] = more[i].Value(skillBase);
        slot.args = args;
    }
}
