using Server.Game;

namespace Server.Modules;

sealed partial class CampaignModule : Module
{
    /// <summary>Equipment travels with the changes of the bag, so the places that answers have for it stay empty.</summary>
    static readonly object[] NoEquipment = [];

    JsonObject Campaign => Me.State.Object("Campaign");
    JsonObject Notes => Me.Notes.Object("Campaign");

    protected internal override Enum? KeepsHero(int hero) => Holds(Campaign["Team"], hero) ? HeroCode.InCampaign : null;

    /// <summary>Sends the heroes to fight on in a stage. Returns since when drops gather there, and the start of the online boxes.</summary>
    public object?[] Start(int stage, string? task = null)
    {
        OpenStage(stage);
        foreach (var counter in (Counter[])[Me.Gold, Me.Exp, Me.Stamina])
            counter.Add(0); // Banks what has accrued at the old rate.
        foreach (var (left, since) in LeftStages.ToList())
            if (Now - since.Long() > DropSeconds)
                LeftStages.Remove(left);
        LeftStages[Me.IdleStage!.Key] = Now;
        Campaign["NowHook"] = stage;
        Campaign["HookTime"] = Now;
        return [Now, Campaign["OnlineStartTime"].Long()];
    }

    Row OpenStage(int stage)
    {
        var next = Math.Max(Campaign["ClearLevel"].Long() + 1, (long)Tables.Misc("Campaign.DefalutHookLevel"));
        var row = Tables["Campaign"].Find(stage);
        if (row is null || stage > next)
            Fail(CampaignCode.Locked);
        return row;
    }

    /// <summary>Takes the price of one fight and returns the adventure value that is left.</summary>
    public object?[] FightBoss(int stage, bool auto)
    {
        var cost = (long)Tables.Misc("AdventureValue.FightBossCost");
        if (Me.AdventureValue.Value < cost)
            Fail(CampaignCode.NoAdventureValue);
        Me.AdventureValue.Add(-cost);
        Notes["Boss"] = stage;
        return Me.AdventureValue.Now;
    }

    public void GameFail(int stage) => Notes.Remove("Boss");

    /// <summary>Rewards the fight that was paid for, once.</summary>
    public object?[] GameWin(int stage, int stars, bool auto)
    {
        var row = OpenStage(stage);
        if (Notes["Boss"].Int() != stage)
            Fail(CampaignCode.NoFight);
        Notes.Remove("Boss");

        var isFirst = Campaign["ClearLevel"].Long() < stage;
        if (isFirst)
        {
            Give(ItemKind.Gold, row.Long("FirstGold"));
            Give(ItemKind.PlayerExp, row.Long("FirstPlayerExp"));
            DropChanges(); // These two have places of their own in the answer.
            Campaign["ClearLevel"] = stage;
        }
        var state = Campaign.Object("Info").Object(row.Key);
        var better = Math.Max(0, Math.Clamp(stars, 1, 3) - state["ClearRank"].Long());
        state.Count("ClearRank", better);
        Campaign.Count("TotalRank", better);
        return
        [
            Give(BossDrops(row, isFirst)),
            Changes(),
            null,
            .. Me.Exp.Now,
            .. Me.Gold.Now,
            .. Me.AdventureValue.Now,
            NoEquipment,
            NoEquipment,
        ];
    }

    List<Pair> BossDrops(Row stage, bool isFirst) =>
    [
        .. DropTable(stage)
            .Select(drop => new Pair(drop["ID"].Int(), (isFirst ? drop["FirstDrop"].Long() : 0) + (HasBoss(drop, isFirst) ? Roll(drop) : 0)))
            .Where(found => found.Amount > 0),
    ];

    /// <summary>
    /// A boss who is beaten again may leave all that the map shows for his stage, except the pills, which gather with time alone.
    /// </summary>
    bool HasBoss(JsonObject drop, bool isFirst) => drop["IsBossDrop"].Is()
        || !isFirst && drop["IsShow"].Is() && (ItemKind)Tables["Item"].Find(drop["ID"].Int())!.Int("ItemType") != ItemKind.ExpPotion;

    static IEnumerable<JsonObject> DropTable(Row stage) => JsonNode.Parse(stage.Text("DropItems"))!.AsArray().OfType<JsonObject>();

    int Roll(JsonObject drop) => Chance.Next(100) < drop["Probability"].Int() ? Chance.Next(drop["Min"].Int(), drop["Max"].Int() + 1) : 0;

    /// <summary>The adventure points of a new day, or of a new login.</summary>
    public object?[] ResetAdventureValue() => Me.AdventureValue.Now;

    /// <summary>The others have come about as far as their level allows.</summary>
    public object?[] GetLeaderBoard()
    {
        var stages = Tables["Campaign"];
        var board = People.Board(
            "Campaign.ClearLevel",
            player => player.ClearedStage,
            level => stages[Math.Clamp(level * stages.Count / 100, 1, stages.Count) - 1].ID);
        return [null, board];
    }

    public void SetTeam(int?[] team) => Campaign["Team"] = Team(team);
}
