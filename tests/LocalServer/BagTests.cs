/*
 * Checks how a bag books what it is given and what it pays, and how it reports that as JSON. xUnit
 * builds the class anew for each test, so player and bag are fresh, while the tables are read once
 * and shared. NewPlayer has to fill the player before a test can touch the sections of his state.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;
using Server.Game;

namespace Tests;

public sealed class BagTests
{
    const long Now = 1_800_000_000;

    static readonly Tables tables = new(new ContentFiles(GameClient.BuiltContent.Folder));

    readonly Player player = new("1_1", [], [], tables, Now);
    readonly Bag bag;

    public BagTests()
    {
        NewPlayer.Fill(player, tables, Now);
        bag = new(player, tables, Now, new Random(1));
    }

    /// <summary>
    /// Reading also empties the list: a second call with nothing booked in between gives [].
    /// </summary>
    JsonArray Changes() => JsonSerializer.SerializeToNode(bag.Changes(), Storage.Format)!.AsArray();

    [Fact]
    public void Totals_follow_what_was_paid_and_given()
    {
        bag.Give(10200, 300);
        bag.Pay(10200, 100);
        bag.Give(30401, 5);
        Assert.Equal("[[10200,200],[30401,5]]", Changes().ToJsonString());
        Assert.Equal("[]", Changes().ToJsonString());
        // One more than the 200 that are left is refused, and so is a negative price, which would
        // otherwise add to the bag. Neither attempt changes the amount.
        Assert.Throws<Refusal>(() => bag.Pay(10200, 201));
        Assert.Throws<Refusal>(() => bag.Pay(10200, -1));
        Assert.Equal(200, bag.Amount(10200));
    }

    [Fact]
    public void Every_kind_of_item_tells_what_the_client_reads()
    {
        foreach (var item in (int[])[10100, 20100, 20500, 8010, 920314])
            bag.Give(item, 1);
        var changes = Changes();

        Assert.Equal($"[10100,1,{Now}]", changes[0]!.ToJsonString());
        Assert.Equal($"[20100,1,{Now}]", changes[1]!.ToJsonString());
        // The end is counted from the start of the player's day, 30 days of 86400 seconds on, and
        // not from Now.
        Assert.Equal(player.Day.Start + 30 * 86400, (long)changes[2]![2]!);
        Assert.Equal(8010001, (int)changes[3]![3]![0]!["ID"]!);
        Assert.Equal("[92031,1,4]", new JsonArray([.. changes[4]![2]![0]!.AsArray().Take(3).Select(part => part!.DeepClone())]).ToJsonString());

        Assert.NotNull(player.State["Hero"]!["8010001"]);
        Assert.NotNull(player.State["Equip"]!["92031"]!["1"]);
    }

    [Fact]
    public void No_experience_gathers_beyond_the_highest_level()
    {
        var most = tables["Player"][^1].Long("Exp");
        // The sum would be most + 499, but it stops at most.
        bag.Give(20100, most - 1);
        bag.Give(20100, 500);
        Assert.Equal((most, tables["Player"].Count), (player.Exp.Value, player.Level));
    }

    [Fact]
    public void Gold_grows_by_itself_and_can_be_spent_at_once()
    {
        player.State["Hero"]!["8001001"] = new JsonObject(); // Somebody has to earn it.
        player.State["Campaign"]!["NowHook"] = tables["Campaign"].FirstOrDefault()?.ID ?? 0;
        var perMinute = player.IdleStage?.Long("GoldPerMinute") ?? 0;
        // 150 seconds are two full minutes and 30 seconds over. The two minutes are paid out, and
        // the rest is kept by moving the start to Now - 30.
        player.State["Restore"]!["Gold"] = new JsonObject { ["Value"] = 500, ["Start"] = Now - 150 };
        Assert.Equal(500 + 2 * perMinute, bag.Amount(10100));
        bag.Pay(10100, 500);
        Assert.Equal($"[[10100,{2 * perMinute},{Now - 30}]]", Changes().ToJsonString());
    }
}
