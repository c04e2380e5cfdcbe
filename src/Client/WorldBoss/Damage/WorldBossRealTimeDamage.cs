/*
 * Feeds the damage list with the world-boss team and the statistics that the boss itself keeps.
 * Progress is the damage dealt to the boss, so each hit that raises it causes a new sorting.
 */
using Game;

namespace GameUI;

/// <summary>The damage list of the world-boss fight.</summary>
public sealed class WorldBossRealTimeDamage : DamageList
{
    public static WorldBossRealTimeDamage? Ins { get; private set; }

    public override List<HeroDamageStatis> Statistics => GameModeFakeWorldBoss.Ins!.Boss!.HeroDamgeInfo!.HeroDamageStatises;

    protected override TeamInfo Team => Client.WorldBoss.Team!;
    /// <summary>
    /// Statistics reads the boss without a check, so the list may begin only when the boss exists
    /// and the player has heroes on the field.
    /// </summary>
    protected override bool HasBegun => GameModeFakeWorldBoss.Ins is { MinePlayer.CurrentHeros.Count: > 0 } mode && mode.Boss;
    protected override double? Progress => HasBegun ? GameModeFakeWorldBoss.Ins!.Boss!.DamageInfo.Damage : null;
    protected override Comparison<HeroDamageStatis> Order => static (left, right) => right.Damage.CompareTo(left.Damage);

    protected override void OnCreated() => Ins = this;
}
