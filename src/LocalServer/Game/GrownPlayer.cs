/*
 * Turns a player into one well into the game by writing into the player's JSON state, with numbers
 * from the world's GrownAccount and the game tables. Fill is the only way in: it makes a builder
 * for one use and runs its steps in order. The steps share the state, one bag and one point in
 * time. Heroes are written directly, while items go through the bag and are then topped up to the
 * account's amounts.
 */
namespace Server.Game;

/// <summary>Builds a player who has played for a week and has something to do on every screen.</summary>
sealed class GrownPlayer
{
    /// <summary>The team still wears what it had before its last levels.</summary>
    const int GearLevel = 60;

    readonly Player player;
    readonly JsonObject state;
    readonly World world;
    readonly Tables tables;
    readonly long now;
    readonly Bag bag;
    readonly GrownAccount account;

    GrownPlayer(Player player, World world, long now)
    {
        (this.player, state, this.world, tables, this.now) = (player, player.State, world, world.Tables, now);
        bag = new(player, tables, now, world.Chance);
        account = world.Grown;
    }

    public static void Fill(Player player, World world, long now)
    {
        var grown = new GrownPlayer(player, world, now);
        grown.Myself();
        grown.MyHeroes();
        // Comes after MyHeroes, whose copies also go through the bag, so that Hold takes account
        // of whatever they left there.
        grown.Things();
        grown.Stages();
        grown.Tasks();
        grown.Letters();
    }

    void Myself()
    {
        var levels = tables["Player"];
        // The Exp of a row is the total at which its level ends, so level 70 lies between the rows
        // at positions 68 and 69. With 1000 and 2000 there, the player gets 1600, 60 percent of
        // the way. The account's level must be at least 2.
        var (least, next) = (levels[account.Level - 2].Long("Exp"), levels[account.Level - 1].Long("Exp"));
        state.Object("Restore")["Exp"] = new JsonObject { ["Value"] = least + (next - least) * 6 / 10, ["Start"] = now };
        var me = player.Profile;
        // The values are cloned because a JSON node can have only one parent, and these already
        // belong to the account's Profile.
        foreach (var (name, value) in account.Profile)
            me[name] = value!.DeepClone();
        me["CreateAt"] = now - account.Days * GameDay.Length;
        me["VipPaidGem"] = tables["VIP"][player.VipLevel - 1].Long("PaidGem") + 1500;
        player.RewardedLevel = account.Level;
        player.CheckLevel();
        // Written after CheckLevel, so the account's gold and stamina stand whatever that call
        // does to them.
        state.Object("Restore")["Gold"] = new JsonObject { ["Value"] = account.Gold, ["Start"] = now };
        state.Object("Restore")["Stamina"] = new JsonObject { ["Value"] = account.Stamina, ["Start"] = now };
        state["SkillPoint"] = new JsonObject { ["Value"] = account.SkillPoints, ["RestoreStart"] = now };
        state.Object("AutoRestore")["AdventureValue"] = new JsonObject { ["Value"] = account.AdventureValue, ["RestoreStart"] = now };
        foreach (var (card, days) in account.CardDays)
            state.Object(card)["DeadLine"] = now + days * GameDay.Length;
        state["Officer"] = new JsonObject { ["OfficerLevel"] = me["OfficerLevel"].Int(), ["NowStampID"] = 2, ["StampActivateTime"] = now - 2 * GameDay.Length };
        state["EmojiPack"] = new JsonObject { ["Packs"] = new JsonArray(1, 2) };
        foreach (var order in tables["IAP"].Take(3))
            state.Object("IAP")[order.Key] = new JsonObject { ["Ticket"] = 1 };
    }

    void MyHeroes()
    {
        foreach (var fighter in account.Team)
        {
            var hero = Add(fighter, skillLevel: 50, skillGrade: 2);
            hero["Equip"] = Equipment.Set(tables, GearLevel, slot => slot % 3 == 0 ? 4 : 3, world.Chance);
            var suit = tables["EquipSuit"].FirstOrDefault(row => row.Int("HeroID") == fighter.Kind);
            for (var slot = 0; slot < Heroes.Slots; slot++)
            {
                var piece = hero["Equip"]![slot]!.AsObject();
                // One piece of each hero is so far ahead that the next step can fail.
                piece["IntensifyLevel"] = slot == 4 ? 12 : 2 + slot % 4;
                // Gem picks the sort by the remainder of 4 and the level by that of 3: slot 5
                // takes the rows at 1 * 9 + 2 = 11 and 2 * 9 + 0 = 18.
                piece["Gems"] = new JsonArray(Gem(slot), Gem(slot + 1), slot % 2 == 0 ? 0 : -1);
                if (suit is not null && slot < suit.Int("NeedCount"))
                    piece["Suit"] = new JsonArray(suit.ID);
            }
            foreach (var talent in hero["Talent"]!.AsArray())
                (talent!["Level"], talent["Rating"]) = (3, 1);
            hero["History"] = new JsonArray(true, fighter == account.Team[0]);
            hero["Spirit"] = new JsonArray(true, true, true, false, false, false);
            hero["SpecSkill"] = 1;
            hero["Meridian"] = new JsonObject { ["MeridianRank"] = 2, ["Level"] = 5, ["StoneCount"] = 3 };
            hero["Mantra"] = new JsonObject(tables["Mantra"].Take(3).Select(mantra => KeyValuePair.Create<string, JsonNode?>(mantra.Key, new JsonObject
            {
                ["ID"] = mantra.ID, ["Level"] = 2, ["Exp"] = tables["MantraLevel"][1].Int("MantraExp"),
                ["Buff"] = new JsonObject(mantra.Text("Buffs").Split('|').Select(buff => KeyValuePair.Create<string, JsonNode?>(buff, 2))),
            })));
        }
        for (var i = 0; i < account.Others.Length; i++)
        {
            var hero = Add(account.Others[i], skillLevel: 30, skillGrade: 1);
            // Only the first six get gear, with values from 2 to 4 that shift by one from hero to
            // hero. The others keep the empty slots from Heroes.Make.
            if (i < 6)
                hero["Equip"] = Equipment.Set(tables, 41, slot => 2 + (slot + i) % 3, world.Chance);
        }
        foreach (var kind in account.Beginners)
            Add(new(kind, Rating: 0, Level: 1), skillLevel: 1, skillGrade: 1);
        // Add would write over the hero of the same kind, since its ids always end in number 1, so
        // further copies go through the bag.
        foreach (var kind in account.Copies)
            bag.Give(kind, 1);
        state.Object("Campaign")["Team"] = Team();
        state.Object("Trial")["Team"] = Team();
        state.Object("Maze")["Team"] = Team();
    }

    /// <summary>Picks a gem of level 1 to 3. The table has nine levels of each sort.</summary>
    int Gem(int socket) => tables["Gem"][socket % 4 * 9 + socket % 3].Int("ItemID");

    JsonObject Add(GrownAccount.Fighter fighter, int skillLevel, int skillGrade)
    {
        // Kind 12 becomes 12001. Team builds its ids with the same formula, so the two must change
        // together.
        var id = fighter.Kind * 1000 + 1;
        var hero = Heroes.Make(tables, id, fighter.Rank, fighter.Rating, fighter.Level, skillLevel, skillGrade);
        state.Object("Hero")[id.Key()] = hero;
        return hero;
    }

    JsonArray Team() => new([.. account.Team.Select(fighter => (JsonNode)(fighter.Kind * 1000 + 1))]);

    void Things()
    {
        // Gives three of every item until the bags are nearly full, then currencies and whatever the screens need.
        var rooms = new Dictionary<int, int>();
        foreach (var item in tables["Item"])
        {
            var kind = (ItemKind)item.Int("ItemType");
            var bagged = item.Int("ItemClass") is 2 or 3;
            // These are passed over before the count below, so they use up no room. Gold already
            // has its amount from Myself.
            if (kind is >= ItemKind.PlayerExp and <= ItemKind.Artifact or ItemKind.Gold or ItemKind.Honour or ItemKind.VipCard or ItemKind.Money || item.ID is 32001 or 32002 or 32003 or 32004)
                continue;
            // Each of the two classes has its own count, and its 51st item is the first to be left
            // out.
            if (bagged && (rooms[item.Int("ItemClass")] = rooms.GetValueOrDefault(item.Int("ItemClass")) + 1) > 50)
                continue;
            bag.Give(item.ID, Math.Min(item.Int("MaxAmount"), bagged ? 3 : 1));
        }
        foreach (var (kind, amount) in account.Amounts)
            Hold(tables.ItemOf(kind), amount);
        foreach (var (item, amount) in account.Items)
            Hold(item, amount);
        foreach (var stone in tables["HeroRatingSuit"].Skip(account.Team[0].Rating).Take(1).SelectMany(suit => Enumerable.Range(1, 6).Select(i => suit.Int($"SpiritStone{i}_ID"))).Distinct())
            Hold(stone, 12);

        // The two remainders repeat together only after 42 steps, so the 33 ids all differ. For i
        // = 8 the id is 90001 + 3000 + 20 = 93021.
        for (var i = 0; i < 33; i++)
            bag.Keep(Equipment.Make(tables, 90001 + (i % 6 + 1) * 1000 + (i % 7 + 1) * 10, i % 6 + 1, world.Chance), out _);

        if (tables["Item"].FirstOrDefault(item => item.Int("ItemType") == (int)ItemKind.Potion) is { } potion)
            state["LimitTimeBuff"] = new JsonArray(new JsonObject { ["EndTime"] = now + 5400, ["Buff"] = potion.Text("ItemParam") });
    }

    /// <summary>
    /// Brings an item to a total instead of adding to it: with 3 held and 10 wanted, the bag gets
    /// 7. Items missing from the table are passed over.
    /// </summary>
    void Hold(int item, long amount)
    {
        if (tables["Item"].Find(item) is not null)
            bag.Give(item, amount - bag.Amount(item));
    }

    void Stages()
    {
        var campaign = state.Object("Campaign");
        // Stages count from 1001, so a last stage of 1100 makes 100 entries. Up to 1040 the rank
        // is 3; after that, odd stages get 2 and even ones 1.
        var ranks = Enumerable.Range(1001, account.LastStage - 1000).ToDictionary(stage => stage, stage => stage <= 1040 ? 3 : 1 + stage % 2);
        campaign["Info"] = new JsonObject(ranks.Select(stage => KeyValuePair.Create<string, JsonNode?>(stage.Key.Key(), new JsonObject { ["ClearRank"] = stage.Value })));
        campaign["TotalRank"] = ranks.Values.Sum();
        campaign["ClearLevel"] = account.LastStage;
        campaign["NowHook"] = account.LastStage;
        campaign["HookTime"] = now - 7 * 3600;
        campaign["OnlineStartTime"] = now - 400;
        campaign["BoxCount"] = 1;
        campaign["CumulativeOnlineTimeProgress"] = 1200;
    }

    void Tasks()
    {
        // Looks for the campaign task that names the stage after the last cleared one. If there is
        // none, TaskId becomes 0-1.
        var next = tables["MainTask"].FirstOrDefault(task => task.Text("TaskType") == "TaskCampaign" && task.Text("TaskParam") == (account.LastStage + 1).Key());
        state.Object("MainTask")["TaskId"] = next?.Key ?? "0-1";
    }

    void Letters()
    {
        // The prefix Game is needed because plain Letters means the method here. An item of 0
        // sends the letter with nothing attached.
        foreach (var letter in account.Letters)
            Game.Letters.Send(player, letter.Title, letter.Sender, letter.Text, letter.Item == 0 ? [] : [new Pair(letter.Item, letter.Amount)]);
    }
}
