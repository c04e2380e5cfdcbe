using Server.Game;

namespace Server.Modules;

sealed class CampaignModule : Module
{
    JsonObject Campaign => Me.State.Object("Campaign");

    /// <summary>Sends the heroes to fight on in a stage: [since when rewards gather there, since when boxes count].</summary>
    public object?[] Start(int stage, string? task = null)
    {
        var next = Math.Max(Campaign["ClearLevel"].Long() + 1, (long)Tables.Misc("Campaign.DefalutHookLevel"));
        if (Tables["Campaign"].Find(stage) is null || stage > next)
            Fail(Code.BadRequest);
        foreach (var counter in (Counter[])[Me.Gold, Me.Exp, Me.Stamina])
            counter.Add(0); // What came in at the old pace stays.
        Campaign["NowHook"] = stage;
        Campaign["HookTime"] = Now;
        Campaign["OnlineStartTime"] = Now;
        return [Now, Now];
    }

    /// <summary>The adventure points that are left.</summary>
    public object?[] FightBoss(int stage, bool auto)
    {
        var cost = (long)Tables.Misc("AdventureValue.FightBossCost");
        if (Me.AdventureValue.Value < cost)
            Fail(Code.NotEnough);
        Me.AdventureValue.Add(-cost);
        return Me.AdventureValue.Now;
    }

    public void GameFail(int stage) { }

    /// <summary>[what was won, changes, nothing, experience, gold and adventure points with their starts, equipment: none apart].</summary>
    public object?[] GameWin(int stage, int stars, bool auto)
    {
        var row = Tables["Campaign"].Find(stage);
        if (row is null)
            Fail(Code.BadRequest);
        var isFirst = Campaign["ClearLevel"].Long() < stage;
        var won = Drops(row.Text("DropItems"), isFirst);
        if (isFirst)
        {
            won.Add(new(Tables.ItemOf(ItemKind.Gold), row.Long("FirstGold")));
            won.Add(new(Tables.ItemOf(ItemKind.PlayerExp), row.Long("FirstPlayerExp")));
            Campaign["ClearLevel"] = stage;
        }
        var state = Campaign.Object("Info").Object(row.Key);
        var better = Math.Max(0, stars - state["ClearRank"].Long());
        state.Count("ClearRank", better);
        Campaign.Count("TotalRank", better);
        return [Give(won), Changes(), null, .. Me.Exp.Now, .. Me.Gold.Now, .. Me.AdventureValue.Now, Array.Empty<object>(), Array.Empty<object>()];
    }

    /// <summary>What the boss leaves behind this time.</summary>
    List<Pair> Drops(string drops, bool isFirst)
    {
        var found = new List<Pair>();
        foreach (var drop in JsonNode.Parse(drops)!.AsArray())
        {
            var amount = isFirst ? drop!["FirstDrop"].Long() : 0;
            if (drop!["IsBossDrop"].Is() && Chance.Next(100) < drop["Probability"].Int())
                amount += Chance.Next(drop["Min"].Int(), drop["Max"].Int() + 1);
            if (amount > 0)
                found.Add(new(drop["ID"].Int(), amount));
        }
        return found;
    }

    /// <summary>The adventure points of a new day, or of a new login.</summary>
    public object?[] ResetAdventureValue() => Me.AdventureValue.Now;

    /// <summary>[boxes for time spent online, since when it counts].</summary>
    public object?[] RefreshOnlineReward()
    {
        var rewarded = Me.Today.Object("OnlineReward");
        return
        [
            Tables["OnlineReward"].Select((box, i) => new { BoxID = box.ID, ID = i % 2 == 0 ? 10200 : 30401, Amount = 10 * (i + 1), Rewarded = rewarded.ContainsKey(box.Key) }),
            Campaign["OnlineStartTime"].Long(),
        ];
    }

    public void SaveOnlineProgress(int boxes, double time, double enemies)
    {
        Campaign["BoxCount"] = boxes;
        Campaign["CumulativeOnlineTimeProgress"] = (int)time;
        Campaign["KillEnemyProgress"] = (int)enemies;
    }

    public void SetTeam(int?[] team) => Campaign["Team"] = Team(team);
}
