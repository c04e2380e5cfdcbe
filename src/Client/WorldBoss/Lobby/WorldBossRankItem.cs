namespace GameUI;

/// <summary>A leader's row on the field's board.</summary>
public sealed class WorldBossRankItem : BaseRankingItem
{
    public Text lblDamage;

    BossLeaderPlayer leader;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        leader = (BossLeaderPlayer)obj!;
        RefreshData();
    }

    public override void RefreshData()
    {
        SetItemData(leader, leader.Ranking);
        lblDamage.Value = $"{leader.TotalDamage:#,0}";
    }
}
