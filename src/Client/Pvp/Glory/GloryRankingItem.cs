/*
 * Fills a leaderboard row with a player's place, wins, score and grade icon.
 */
namespace GameUI;

/// <summary>A row of the season's leaderboard.</summary>
public sealed class GloryRankingItem : RankingRow<GloryEnemy>
{
    public Text txtWinCount;
    public Text txtScore;
    public Image grade;

    public override void RefreshData()
    {
        SetItemData(data, data.Ranking);
        txtWinCount.Value = $"胜场：{Colored.DarkGreen(data.WinCount)}";
        txtScore.Value = $"积分：{Colored.DarkGreen($"{data.Score:#,0}")}";
        // Grades count from 1 and GloryList from 0, so grade 1 takes the first entry.
        grade.Sprite = AtlasManager.GetSprite(Client.Glory.GloryList[data.grade - 1].Icon);
    }
}
