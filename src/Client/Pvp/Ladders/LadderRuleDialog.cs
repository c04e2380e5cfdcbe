namespace GameUI;

/// <summary>The rules of a ladder, with what the player's place earns and the rewards of all places.</summary>
public abstract class LadderRuleDialog : DialogUI
{
    public ScrollView scrRule;
    public Text txtRule;
    public Text labTip;
    public Text labRanking;
    public SceneObject goBestRanking;
    public ArenaRewardItem nowReward;
    /// <summary>One row for each band of the table.</summary>
    public ArenaRewardItem[] tipReward = [];

    /// <param name="band">The band of the player's place, which lies below <paramref name="higher"/>.</param>
    /// <param name="best">0 for a player who is not ranked, who sees only the table.</param>
    protected void Fill(SystemFunc func, IReadOnlyList<RankingReward> bands, RankingReward? band, RankingReward? higher, int ranking, int best)
    {
        txtRule.Value = func.Rule;
        goBestRanking.Active = best != 0;
        labRanking.Value = $"{best}";
        labTip.Object.Active = nowReward.Object.Active = best != 0 && band != null;
        if (band != null)
        {
            labTip.Value = $"你的{func.DisplayName}排名是{ranking}名，保持当前的排名（第{Range(band, higher)}名），可领奖励为：";
            nowReward.SetItemData(band.Items, "我的奖励");
        }
        foreach (var (i, row) in tipReward.Index())
        {
            row.Object.Active = i < bands.Count;
            if (i < bands.Count)
                row.SetItemData(bands[i].Items, $"第{Range(bands[i], bands.ElementAtOrDefault(i - 1))}名");
        }
    }

    static string Range(RankingReward band, RankingReward? higher) =>
        higher != null && higher.Ranking != band.Ranking - 1 ? $"{higher.Ranking + 1}至第{band.Ranking}" : $"{band.Ranking}";
}
