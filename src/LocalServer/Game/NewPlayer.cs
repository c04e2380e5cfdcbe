/*
 * Builds the starting state of a player as JSON sections, filling them from fixed values, the
 * tuning tables and the time passed in. Fill writes the sections into the player's state one after
 * the other, then lets the player check the day and finally sends a welcome letter through
 * Letters. Features such as the overflow of the bags and hero removal look up their data under
 * these section names, so a renamed key must change there too.
 */
namespace Server.Game;

/// <summary>The state of a player at the first login, with every member that the client reads.</summary>
static class NewPlayer
{
    /// <summary>
    /// Sections are assigned, not merged: a second call would wipe progress such as heroes and bag,
    /// and send the gifts again.
    /// </summary>
    public static void Fill(Player player, Tables tables, long now)
    {
        var state = player.State;
        state["Player"] = new JsonObject
        {
            ["ID"] = player.ID, ["Nickname"] = "", ["Level"] = 1,
            ["AvatarID"] = (int)tables.Misc("Player.DefaultAvatar"), ["FrameID"] = (int)tables.Misc("Player.DefaultFrame"), ["TitleID"] = 0,
            ["VipLevel"] = 0, ["VipPaidGem"] = 0, ["CreateAt"] = now, ["OfficerLevel"] = 0, ["BattlePower"] = 0,
            ["Honour"] = 0, ["DefaultRoleID"] = 8001001, ["ChangeName"] = false,
        };
        // Gold and Exp begin at zero and carry the current time as their start, whereas stamina
        // begins full, at the player's maximum.
        state["Restore"] = new JsonObject
        {
            ["Gold"] = new JsonObject { ["Value"] = 0, ["Start"] = now },
            ["Exp"] = new JsonObject { ["Value"] = 0, ["Start"] = now },
            ["Stamina"] = new JsonObject { ["Value"] = player.MaxStamina, ["Start"] = 0 },
        };
        state["AutoRestore"] = new JsonObject();
        // The value is discarded; the property is read for what its getter does, as is the next
        // one.
        _ = player.AdventureValue;
        _ = player.SkillPoint;
        // A JSON node can have only one parent, so each card gets an object of its own.
        foreach (var card in (string[])["MonthCard", "ExtremeCard", "StaminaCard"])
            state[card] = new JsonObject { ["DeadLine"] = 0 };
        state["Buff"] = new JsonArray();
        state["LimitTimeBuff"] = new JsonArray();

        state["Hero"] = new JsonObject();
        state["Equip"] = new JsonObject();
        state["Artifact"] = new JsonObject();
        state["Bag"] = new JsonObject();
        state["BagRoom"] = new JsonObject();
        // Module.Overflow reads this list, whose entries are [item, amount].
        state["CacheData"] = new JsonObject { ["BagCache"] = new JsonObject { ["Items"] = new JsonArray() } };
        state["SmithMake"] = new JsonObject();
        state["SmithyBuilding"] = new JsonObject();

        state["Campaign"] = new JsonObject
        {
            ["NowHook"] = (int)tables.Misc("Campaign.DefalutHookLevel"), ["ClearLevel"] = 0, ["HookTime"] = now, ["OnlineStartTime"] = now,
            ["BoxCount"] = 0, ["CumulativeOnlineTimeProgress"] = 0, ["KillEnemyProgress"] = 0, ["TotalRank"] = 0,
            ["Info"] = new JsonObject(), ["Team"] = new JsonArray(),
        };
        state["Trial"] = new JsonObject { ["Info"] = new JsonObject(), ["Team"] = new JsonArray() };
        state["Maze"] = new JsonObject { ["MazeID"] = 1, ["Team"] = new JsonArray() };
        state["MazeTower"] = new JsonObject { ["Reward"] = new JsonObject() };

        state["MainTask"] = new JsonObject { ["TaskId"] = "0-1", ["Stat"] = new JsonObject(), ["Reward"] = new JsonObject() };
        state["Task"] = new JsonObject { ["Stat"] = new JsonObject(), ["Reward"] = new JsonObject() };
        state["Achieve"] = new JsonObject { ["Stat"] = new JsonObject(), ["Reward"] = new JsonObject() };
        // Holds one entry for each row that the table has now: a row with key "3" becomes "3": {
        // "ID": "3" }.
        state["LimitTimeTask"] = new JsonObject
        {
            ["StartTime"] = now, ["Stat"] = new JsonObject(), ["Reward"] = new JsonObject(),
            ["Task"] = new JsonObject(tables["LimitTime"].Select(task => KeyValuePair.Create<string, JsonNode?>(task.Key, new JsonObject { ["ID"] = task.Key }))),
        };
        state["RingTask"] = new JsonObject { ["WeekCount"] = 0, ["List"] = new JsonArray(), ["Info"] = new JsonObject(), ["Stat"] = new JsonObject(), ["Reward"] = new JsonArray() };
        state["Immortal"] = new JsonObject();
        state["Officer"] = new JsonObject { ["OfficerLevel"] = 0, ["NowStampID"] = -1, ["StampActivateTime"] = 0 };

        state["IAP"] = new JsonObject();
        state["EmojiPack"] = new JsonObject { ["Packs"] = new JsonArray(1) };
        state["MiscSubject"] = new JsonObject();
        state["ScriptValue"] = new JsonObject();
        player.CheckDay();

        // The gifts travel as the letter's attachment, [[gem item, 300], [trumpet item, 2]], and
        // are not put into the bag here. Letters.Send pushes nothing and dates the letter by the
        // player's own clock, not by the parameter.
        Letters.Send(player, "渡口来信", "梅婆婆", "孩子，到了晓城先吃口热的。这点元宝拿去花，喇叭先收着，八级后喊人用。",
            new Pair(tables.ItemOf(ItemKind.Gem), 300), new Pair(tables.ItemOf(ItemKind.SilverTrumpet), 2));
    }
}
