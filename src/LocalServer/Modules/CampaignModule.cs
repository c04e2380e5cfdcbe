using Server.Game;

namespace Server.Modules;

sealed class CampaignModule : Module
{
    /// <summary>The adventure points of a new day, or of a new login.</summary>
    public object?[] ResetAdventureValue() => Me.AdventureValue.Now;

    /// <summary>[boxes for time spent online, since when it counts].</summary>
    public object?[] RefreshOnlineReward()
    {
        var rewarded = Me.Today.Object("OnlineReward");
        return
        [
            Tables["OnlineReward"].Select((box, i) => new { BoxID = box.ID, ID = i % 2 == 0 ? 10200 : 30401, Amount = 10 * (i + 1), Rewarded = rewarded.ContainsKey(box.Key) }),
            Me.State.Object("Campaign")["OnlineStartTime"].Long(),
        ];
    }

    public void SaveOnlineProgress(int boxes, double time, double enemies)
    {
        var campaign = Me.State.Object("Campaign");
        campaign["BoxCount"] = boxes;
        campaign["CumulativeOnlineTimeProgress"] = (int)time;
        campaign["KillEnemyProgress"] = (int)enemies;
    }

    public void SetTeam(int?[] team) => Me.State.Object("Campaign")["Team"] = Team(team);
}
