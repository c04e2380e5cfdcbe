namespace GameUI;

public sealed class GloryLogItem : BattleLogItem
{
    GloryBattleLog data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (GloryBattleLog)obj!;
        RefreshData();
    }

    public override void RefreshData() => Show(data, data.ScoreChange);
}
