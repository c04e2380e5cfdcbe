/*
 * Describes what skills can change about a fighter as pairs of functions: one reads the present
 * change, the other the value that a percentage refers to. Dividing Change by Origin gives the
 * share. States fit the same shape by reading 1 or 0. Witness goes through All by index to record
 * changes, and Of finds a trait by its words.
 */
using Game;

namespace Tests.Battle.Skills;

/// <summary>An attribute or a state of a fighter that skills change.</summary>
/// <param name="Words">How texts name it.</param>
/// <param name="Change">Its distance from the value without buffs; 1 for a state that holds.</param>
/// <param name="Origin">The value without buffs, to which percentages refer.</param>
sealed record Trait(string Words, Func<CharacterHealth, float> Change, Func<CharacterHealth, float> Origin)
{
    /// <summary>
    /// Serves traits whose Change is already in percentage points, so 20 against 100 is a fifth. It
    /// must stay above the traits, because static fields are set in the order of the text and they
    /// would otherwise take null.
    /// </summary>
    static readonly Func<CharacterHealth, float> hundred = _ => 100;

    /// <summary>
    /// Signs follow the fighter's view of the number: with 30 added damage and 10 immunity,
    /// Suffered reads 20, while a reduced power of 15 makes Dealt read -15.
    /// </summary>
    public static readonly Trait
        MoveSpeed = new("移动", c => c.characterBuff.buffMoveSpeed.value, c => c.characterControl.originMoveSpeed),
        Suffered = new("受到的伤害", c => c.characterBuff.buffAddDamage.value - c.characterBuff.buffImmunity.value, hundred),
        Dealt = new("造成的伤害", c => -c.characterBuff.BuffReducePower.value, hundred),
        Harm = new("坏状态", c => -100 * (1 - GameFormula.CalcTough(c, false)), hundred),
        DeCritical = new("防暴", c => c.DeCritical - c.OriginDeCritical, hundred),
        Faint = State("昏倒", c => c.characterBuff.buffFaint.isAffect),
        Stun = State("一愣", c => c.characterBuff.BuffStun.isAffect),
        Taunt = State("嘲讽", c => c.characterBuff.buffSarcasm.isAffect),
        Silence = State("不能出招", c => c.characterSkill.silent),
        NoCure = State("不能治疗", c => c.disableCure),
        NoShield = State("不能加盾", c => c.characterBuff.disableImmunity),
        Free = State("不受控制", c => c.characterBuff.BuffImmunityControl.isAffect);

    /// <summary>
    /// Must stay below the named traits, which would otherwise enter as null.
    /// </summary>
    public static readonly Trait[] All =
    [
        new("攻击", c => c.characterAttack.Power - c.characterAttack.originPower, c => c.characterAttack.originPower),
        new("攻速", c => c.characterBuff.buffAttackSpeed.value, c => c.characterAttack.originAttackSpeed),
        new("命中", c => c.characterAttack.Hit - c.characterAttack.OriginHit, hundred),
        new("闪避", c => c.dodge - c.originDodge, hundred),
        new("护甲", c => c.Armor - c.originArmor, c => c.originArmor),
        new("破防", c => c.characterAttack.DeArmor - c.characterAttack.OriginDeArmor, hundred),
        new("暴击效果", c => c.characterAttack.CriticalLv - c.characterAttack.OriginCriticalLv, hundred),
        new("暴击", c => c.characterAttack.Critical - c.characterAttack.originCritical, hundred),
        new("减伤", c => c.DeDamage - c.OriginDeDamage, hundred),
        new("吸血", c => c.Vampire - c.originVampire, hundred),
        new("生命", c => c.HPMax - c.originHPMax, c => c.originHPMax),
        new("招式冷却", c => 100 * c.characterBuff.buffSpeedUpCd.value, hundred),
        MoveSpeed, Suffered, Dealt, Harm, DeCritical, Faint, Stun, Taunt, Silence, NoCure, NoShield, Free,
    ];

    /// <summary>
    /// Needs the exact words; First throws if no trait has them.
    /// </summary>
    public static Trait Of(string words) => All.First(trait => trait.Words == words);

    static Trait State(string words, Func<CharacterHealth, bool> holds) => new(words, c => holds(c) ? 1 : 0, _ => 1);
}
