namespace GameUI;

public sealed class GloryLogItem : BattleLogItem<GloryBattleLog>
{
    public override void RefreshData() => Show(info.ScoreChange);
}
