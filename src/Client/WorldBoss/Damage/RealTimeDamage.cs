/*
 * Feeds the damage list with the campaign team, the fight's statistics and the health of the elite
 * boss on the field. Without such a boss Progress is null and the ranking rests.
 */
using Game;

namespace GameUI;

/// <summary>The damage list of a fight against a stage's boss.</summary>
public sealed class RealTimeDamage : DamageList
{
    public static RealTimeDamage? Ins { get; private set; }

    public override List<HeroDamageStatis> Statistics => UIInterface.MineDamageStatis;

    protected override TeamInfo Team => Client.Campaign.Team;
    /// <summary>
    /// The list stays hidden until the boss's health first differs from its maximum.
    /// </summary>
    protected override bool HasBegun => Elite is var boss && boss && boss.characterHealth.HP != boss.characterHealth.HPMax;
    protected override double? Progress => Elite is var boss && boss ? boss.characterHealth.HP : null;

    /// <summary>
    /// Highest first, by whole damage: 100.7 and 100.2 tie, and then the higher hero ID leads,
    /// which keeps the order definite.
    /// </summary>
    protected override Comparison<HeroDamageStatis> Order =>
        static (left, right) => ((long)right.Damage, right.Hero.Data.ID).CompareTo(((long)left.Damage, left.Hero.Data.ID));

    static Enemy? Elite => Enemy.enemies.Find(static enemy => enemy.enemyDef?.BossType == BossType.Elite);

    protected override void OnCreated() => Ins = this;
}
