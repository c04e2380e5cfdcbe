namespace GameUI;

/// <summary>A leader's row on the field's board.</summary>
public sealed class WorldBossRankItem : RankingRow<BossLeaderPlayer>
{
    public Text lblDamage;

    public override void RefreshData()
    {
        SetItemData(data, data.Ranking);
        lblDamage.Value = $"{data.TotalDamage:#,0}";
    }
}
