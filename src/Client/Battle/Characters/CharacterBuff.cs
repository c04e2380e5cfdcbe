/*
 * Runs a fighter's buffs from the moment its component is created. The constructor gathers the
 * single-instance buffs in one array and makes this component their character; healing and damage
 * over time wait in two lists instead. While the fighter is alive, each frame ticks the array and
 * then both lists, and the late frame ticks the array again. Death, and the removal of harmful or
 * helpful effects, go through one helper that visits array and lists alike. When new attributes
 * are applied, running overlay buffs are put back on top of them.
 */
namespace Game;

/// <summary>
/// Holds and runs a fighter's buffs while it lives. There is one instance of each kind, except that healing and damage over time have
/// one for each application.
/// </summary>
public class CharacterBuff : CharacterCom
{
    // The buffs are updated in this order.
    public readonly BuffFaint buffFaint = new();
    public readonly BuffStun BuffStun = new();
    public readonly BuffRepel buffRepel = new();
    public readonly BuffSprint buffSprint = new();
    public readonly BuffAttackSpeed buffAttackSpeed = new();
    public readonly BuffAddDamage buffAddDamage = new();
    public readonly BuffReducePower BuffReducePower = new();
    public readonly BuffReboundDamage buffReboundDamage = new();
    public readonly BuffChangeDefense buffChangeDefense = new();
    public readonly BuffImmunity buffImmunity = new();
    public readonly BuffPower buffPower = new();
    public readonly BuffMoveSpeed buffMoveSpeed = new();
    public readonly BuffSarcasm buffSarcasm = new();
    public readonly BuffSpeedUpCD buffSpeedUpCd = new();
    public readonly BuffCritical buffCritical = new();
    public readonly BuffCriticalLv BuffCriticalLv = new();
    public readonly BuffDeCritical buffDeCritical = new();
    public readonly BuffTough BuffTough = new();
    public readonly BuffDodge buffDodge = new();
    public readonly BuffHit buffHit = new();
    public readonly BuffMaxHP buffMaxHp = new();
    public readonly BuffDeArmor buffDeArmor = new();
    public readonly BuffVampire BuffVampire = new();
    public readonly BuffVampireBySufferDamage BuffVampireBySufferDamage = new();
    public readonly BuffImmunityControl BuffImmunityControl = new();
    public readonly BuffSpecialSkillImmunity BuffSpecialSkillImmunity = new();
    public readonly BuffDeDamage buffDeDamage = new();

    /// <summary>
    /// A buff missing here would get no character, no ticks and no stop at death.
    /// </summary>
    public readonly BuffBase[] buffs;
    public readonly List<BuffHoldCure> buffHoldCures = [];
    public readonly List<BuffHoldDamage> buffHoldDamages = [];

    /// <summary>The damage effects in this list are applied to every hit.</summary>
    public readonly List<SpecialEffect> effects = [];

    /// <summary>Receives the buff's duration and the id of its icon.</summary>
    public Action<float, int>? OnBuffIconAdd;
    public Action<int>? OnBuffIconRemove;

    public CharacterBuff()
    {
        // Field initializers run before this body, so the instances exist already. Their order
        // here is the order of the ticks.
        buffs =
        [
            buffFaint, BuffStun, buffRepel, buffSprint, buffAttackSpeed, buffAddDamage, BuffReducePower, buffReboundDamage, buffChangeDefense,
            buffImmunity, buffPower, buffMoveSpeed, buffSarcasm, buffSpeedUpCd, buffCritical, BuffCriticalLv, buffDeCritical, BuffTough, buffDodge,
            buffHit, buffMaxHp, buffDeArmor, BuffVampire, BuffVampireBySufferDamage, BuffImmunityControl, BuffSpecialSkillImmunity,
            buffDeDamage,
        ];
        foreach (var buff in buffs)
            buff.character = this;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        characterHealth.doDeath += OnDeath;
    }

    /// <summary>
    /// Clears only the effects on hits. The buffs run on, and OnFinishApplyHeroInfo restores their
    /// values.
    /// </summary>
    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) => effects.Clear();

    /// <summary>New attributes have replaced the buffed values, so buffs that still run, such as an ally's halo, are added again.</summary>
    public override void OnFinishApplyHeroInfo()
    {
        // ApplyAttr lets all components take their plain values before any of them finishes, so
        // nothing overwrites what is added here.
        foreach (var buff in buffs)
            if (buff is BuffBaseOverlayWithEffect { overlayInfos.Count: > 0 } running)
                running.UpdateValues();
        // Comes after the loop, so that life is filled to the updated maximum. Without a running
        // buff on maximum life, HP is left alone.
        if (buffMaxHp.overlayInfos.Count > 0)
            characterHealth.HP = characterHealth.HPMax;
    }

    protected override void OnFrame()
    {
        // Checked once per frame: if a tick kills the fighter, the remaining buffs are still
        // ticked in that frame.
        if (!characterHealth.isAlive)
            return;
        foreach (var buff in buffs)
            buff.FrameTick();
        Run(buffHoldCures);
        Run(buffHoldDamages);
    }

    static void Run<T>(List<T> running) where T : BuffOverTime
    {
        // The index advances only past entries that stay. If the second of three stops at i = 1,
        // the third moves to 1 and is ticked next, not skipped.
        for (var i = 0; i < running.Count;)
        {
            running[i].FrameTick();
            if (running[i].isStoped)
                running.RemoveAt(i);
            else
                i++;
        }
    }

    protected override void OnLateFrame()
    {
        // Healing and damage over time get no late tick.
        if (characterHealth.isAlive)
            foreach (var buff in buffs)
                buff.LateFrameTick();
    }

    /// <summary>
    /// Stopped entries of the two lists stay there, since only Run takes them out.
    /// </summary>
    void OnDeath(CharacterCom murderer) => ForAll(static buff =>
    {
        if (buff.isAffect)
            buff.Stop();
    });

    /// <summary>Removes harmful effects. Each buff decides what that means for it.</summary>
    public void RemoveDebuff() => ForAll(static buff => buff.OnRemoveDebuff());
    public void RemoveBuff() => ForAll(static buff => buff.OnRemoveBuff());

    void ForAll(Action<BuffBase> action)
    {
        foreach (var buff in buffs)
            action(buff);
        // Counting by index tolerates an action that adds entries, where foreach would throw.
        for (var i = 0; i < buffHoldCures.Count; i++)
            action(buffHoldCures[i]);
        for (var i = 0; i < buffHoldDamages.Count; i++)
            action(buffHoldDamages[i]);
    }
}
