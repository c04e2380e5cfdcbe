/*
 * A history row that hands its log's score change to Show.
 */
namespace GameUI;

public sealed class GloryLogItem : BattleLogItem
{
    public override void RefreshData() => Show(((GloryBattleLog)info).ScoreChange);
}
