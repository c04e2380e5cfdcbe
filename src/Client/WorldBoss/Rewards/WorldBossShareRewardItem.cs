/*
 * Captions the chest with its task's goal: a goal of 5 reads Lv.5.
 */
namespace GameUI;

/// <summary>The chest of a floor.</summary>
public sealed class WorldBossShareRewardItem : BossChest
{
    public Text txtNeedLevel;

    public override void InitData(TaskInfo info, float maxScore)
    {
        base.InitData(info, maxScore);
        txtNeedLevel.Value = $"Lv.{info.Goal}";
    }
}
