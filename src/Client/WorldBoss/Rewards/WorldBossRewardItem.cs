/*
 * Captions the chest with its goal, grouped by thousands: 12000 reads 12,000.
 */
namespace GameUI;

/// <summary>The chest of a score.</summary>
public sealed class WorldBossRewardItem : BossChest
{
    public Text scoreTip;

    public override void InitData(TaskInfo info, float maxScore)
    {
        base.InitData(info, maxScore);
        scoreTip.Value = $"{info.Goal:#,0}";
    }
}
