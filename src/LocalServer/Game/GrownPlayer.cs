namespace Server.Game;

/// <summary>Builds a player who has played for a week and has something to do on every screen.</summary>
sealed class GrownPlayer
{
    const int Level = 62;
    const int LastStage = 1053;

    static readonly int[] team = [8001, 8036, 8033, 8026, 8030];
    static readonly int[] others = [8008, 8009, 8010, 8013, 8015, 8017, 8018, 8019, 8023, 8024];
    static readonly int[] beginners = [8012, 8016, 8020, 8031, 8039];

    readonly Player player;
    readonly JsonObject state;
    readonly World world;
    readonly Tables tables;
    readonly long now;
    readonly Bag bag;

    GrownPlayer(Player player, World world, long now)
    {
        (this.player, state, this.world, tables, this.now) = (player, player.State, world, world.Tables, now);
        bag = new(player, tables, now, world.Chance);
    }

    public static void Fill(Player player, World world, long now)
    {
        var grown = new GrownPlayer(player, world, now);
        grown.Myself();
        grown.MyHeroes();
        grown.Things();
        grown.Stages();
        grown.Tasks();
        grown.Company();
    }

    void Myself()
    {
        var levels = tables["Player"];
        state.Object("Restore")["Exp"] = new JsonObject
        {
            ["Value"] = levels[Level - 2].Long("Exp") + (levels[Level - 1].Long("Exp") - levels[Level - 2].Long("Exp")) * 6 / 10, ["Start"] = now,
        };
        var me = player.Profile;
        me["Nickname"] = "听潮的晓舟";
        me["ChangeName"] = true;
        me["AvatarID"] = 31803;
        me["FrameID"] = 31904;
        me["TitleID"] = 32105;
        me["CreateAt"] = now - 9 * GameDay.Length;
        me["Honour"] = 4200;
        me["BattlePower"] = 45800;
        me["VipPaidGem"] = tables["VIP"][7].Long("PaidGem") + 1500;
        me["VipLevel"] = 8;
        player.Notes["RewardedLevel"] = Level;
        player.CheckLevel();
        state.Object("Restore")["Gold"] = new JsonObject { ["Value"] = 5_200_000, ["Start"] = now };
        state.Object("Restore")["Stamina"] = new JsonObject { ["Value"] = 180, ["Start"] = now };
        state["SkillPoint"] = new JsonObject { ["Value"] = 31, ["RestoreStart"] = now };
        state.Object("AutoRestore")["AdventureValue"] = new JsonObject { ["Value"] = 22, ["RestoreStart"] = now };
        state.Object("MonthCard")["DeadLine"] = now + 21 * GameDay.Length;
        state.Object("StaminaCard")["DeadLine"] = now + 3 * GameDay.Length;
        state.Object("ExtremeCard")["DeadLine"] = now + 3000 * GameDay.Length;
        state["Officer"] = new JsonObject { ["OfficerLevel"] = 5, ["NowStampID"] = 2, ["StampActivateTime"] = now - 2 * GameDay.Length };
        me["OfficerLevel"] = 5;
        state["EmojiPack"] = new JsonObject { ["Packs"] = new JsonArray(1, 2) };
        foreach (var order in tables["IAP"].Take(3))
            state.Object("IAP")[order.Key] = new JsonObject { ["Ticket"] = 1 };
    }

    void MyHeroes()
    {
        foreach (var kind in team)
        {
            var hero = Add(kind, rank: kind == 8030 ? 5 : 6, rating: 6, Level, skillLevel: 50, skillGrade: 2);
            hero["Equip"] = Equipment.Set(tables, Level, slot => slot % 2 == 0 ? 5 : 4, world.Chance);
            var suit = tables["EquipSuit"].FirstOrDefault(row => row.Int("HeroID") == kind);
            for (var slot = 0; slot < Heroes.Slots; slot++)
            {
                var piece = hero["Equip"]![slot]!.AsObject();
                piece["IntensifyLevel"] = 8 + slot % 5;
                piece["Gems"] = new JsonArray(Gem(slot), Gem(slot + 1), slot % 2 == 0 ? 0 : -1);
                if (suit is not null && slot < suit.Int("NeedCount"))
                    piece["Suit"] = new JsonArray(suit.ID);
            }
            foreach (var talent in hero["Talent"]!.AsArray())
                (talent!["Level"], talent["Rating"]) = (3, 1);
            hero["History"] = new JsonArray(true, kind == 8001);
            hero["Spirit"] = new JsonArray(true, true, true, false, false, false);
            hero["SpecSkill"] = 1;
            hero["Meridian"] = new JsonObject { ["MeridianRank"] = 2, ["Level"] = 5, ["StoneCount"] = 3 };
            hero["Mantra"] = new JsonObject(tables["Mantra"].Take(3).Select(mantra => KeyValuePair.Create<string, JsonNode?>(mantra.Key, new JsonObject
            {
                ["ID"] = mantra.ID, ["Level"] = 2, ["Exp"] = tables["MantraLevel"][1].Int("MantraExp"),
                ["Buff"] = new JsonObject(mantra.Text("Buffs").Split('|').Select(buff => KeyValuePair.Create<string, JsonNode?>(buff, 2))),
            })));
        }
        for (var i = 0; i < others.Length; i++)
        {
            var hero = Add(others[i], rank: null, rating: 3 + i % 2, level: 40 + i * 15 / (others.Length - 1), skillLevel: 30, skillGrade: 1);
            if (i < 6)
                hero["Equip"] = Equipment.Set(tables, 41, slot => 2 + (slot + i) % 3, world.Chance);
        }
        foreach (var kind in beginners)
            Add(kind, rank: null, rating: 0, level: 1, skillLevel: 1, skillGrade: 1);
        bag.Give(8016, 1);
        bag.Give(8039, 1);
        state.Object("Campaign")["Team"] = Team(team);
        state.Object("Trial")["Team"] = Team(team);
        state.Object("Maze")["Team"] = Team(team);
    }

    /// <summary>Picks a gem of level 4 to 6. The table has nine levels of each sort.</summary>
    int Gem(int socket) => tables["Gem"][socket % 4 * 9 + 3 + socket % 3].Int("ItemID");

    JsonObject Add(int kind, int? rank, int rating, int level, int skillLevel, int skillGrade)
    {
        var id = kind * 1000 + 1;
        var hero = Heroes.Make(tables, id, rank, rating, level, skillLevel, skillGrade);
        state.Object("Hero")[id.Key()] = hero;
        return hero;
    }

    static JsonArray Team(int[] kinds) => new([.. kinds.Select(kind => (JsonNode)(kind * 1000 + 1))]);

    void Things()
    {
        // Gives three of every item until the bags are nearly full, then currencies and whatever the screens need.
        var rooms = new Dictionary<int, int>();
        foreach (var item in tables["Item"])
        {
            var kind = (ItemKind)item.Int("ItemType");
            var bagged = item.Int("ItemClass") is 2 or 3;
            if (kind is >= ItemKind.PlayerExp and <= ItemKind.Artifact or ItemKind.Gold or ItemKind.Honour or ItemKind.VipCard or ItemKind.Money || item.ID is 32001 or 32002 or 32003 or 32004)
                continue;
            if (bagged && (rooms[item.Int("ItemClass")] = rooms.GetValueOrDefault(item.Int("ItemClass")) + 1) > 50)
                continue;
            bag.Give(item.ID, Math.Min(item.Int("MaxAmount"), bagged ? 3 : 1));
        }
        Hold(ItemKind.Gem, 18880);
        foreach (var coin in (ItemKind[])[ItemKind.ArenaCoin, ItemKind.ConquestCoin, ItemKind.GuildCoin, ItemKind.GloryCoin, ItemKind.MineCoin, ItemKind.HomeCoin, ItemKind.Score])
            Hold(coin, 3000);
        foreach (var (kind, amount) in new[]
        {
            (ItemKind.CommonStone, 180), (ItemKind.FuseStone, 400), (ItemKind.BreakItem, 60), (ItemKind.IntensifyStone, 320), (ItemKind.SoulStuff, 900),
            (ItemKind.MeridianStone, 45), (ItemKind.SweepTicket, 26), (ItemKind.SmeltingValue, 640), (ItemKind.ArtifactBreach, 30), (ItemKind.TalentLock, 12),
        })
            Hold(kind, amount);
        foreach (var stone in (int[])[40101, 40133, 40126, 40138, 40142])
            Hold(stone, 120);
        foreach (var stone in tables["HeroRatingSuit"].Skip(6).Take(1).SelectMany(suit => Enumerable.Range(1, 6).Select(i => suit.Int($"SpiritStone{i}_ID"))).Distinct())
            Hold(stone, 12);

        for (var i = 0; i < 33; i++)
            bag.Keep(Equipment.Make(tables, 90001 + (i % 6 + 1) * 1000 + (i % 7 + 1) * 10, i % 6 + 1, world.Chance), out _);
        state["CacheData"] = new JsonObject { ["BagCache"] = new JsonObject { ["Items"] = new JsonArray(new JsonArray(30401, 5), new JsonArray(31300, 1)) } };

        if (tables["Item"].FirstOrDefault(item => item.Int("ItemType") == (int)ItemKind.Potion) is { } potion)
            state["LimitTimeBuff"] = new JsonArray(new JsonObject { ["EndTime"] = now + 5400, ["Buff"] = potion.Text("ItemParam") });
    }

    void Hold(ItemKind kind, long amount) => Hold(tables.ItemOf(kind), amount);

    void Hold(int item, long amount)
    {
        if (tables["Item"].Find(item) is not null)
            bag.Give(item, amount - bag.Amount(item));
    }

    void Stages()
    {
        var campaign = state.Object("Campaign");
        var ranks = Enumerable.Range(1001, LastStage - 1000).ToDictionary(stage => stage, stage => stage <= 1040 ? 3 : 1 + stage % 2);
        campaign["Info"] = new JsonObject(ranks.Select(stage => KeyValuePair.Create<string, JsonNode?>(stage.Key.Key(), new JsonObject { ["ClearRank"] = stage.Value })));
        campaign["TotalRank"] = ranks.Values.Sum();
        campaign["ClearLevel"] = LastStage;
        campaign["NowHook"] = LastStage;
        campaign["HookTime"] = now - 7 * 3600;
        campaign["OnlineStartTime"] = now - 400;
        campaign["BoxCount"] = 1;
        campaign["CumulativeOnlineTimeProgress"] = 1200;
    }

    void Tasks()
    {
        var next = tables["MainTask"].FirstOrDefault(task => task.Text("TaskType") == "TaskCampaign" && task.Text("TaskParam") == (LastStage + 1).Key());
        state.Object("MainTask")["TaskId"] = next?.Key ?? "0-1";
    }

    /// <summary>Friends, letters and talk.</summary>
    void Company()
    {
        string Other(int number) => $"{player.ID.Split('_')[0]}_{number}";

        var notes = player.Notes;
        for (var i = 0; i < 8; i++)
            notes.Object("Friends")[Other(3 + 3 * i)] = new JsonObject { ["LoginTime"] = now - 3600 * i, ["ReceivedExp"] = i < 2 ? 5 : 0 };
        notes.Object("Friends").Object(Other(3))["Gift"] = new JsonObject
        {
            ["1"] = new JsonObject { ["Type"] = 1, ["Time"] = now - 7200, ["Item"] = new JsonObject { ["ID"] = 30401, ["Amount"] = 5 } },
        };
        notes.Object("FriendRequests")[Other(5)] = new JsonObject { ["Time"] = now - 600 };
        notes.Object("FriendRequests")[Other(26)] = new JsonObject { ["Time"] = now - 4000 };
        notes.Object("Blocked")[Other(2)] = true;
        notes.Object("Talks")[Other(6)] = new JsonObject
        {
            ["ReadLast"] = now - 7200,
            ["List"] = new JsonArray(
                new JsonObject { ["PlayerID"] = player.ID, ["Msg"] = "上次借你的伞还在吗？", ["Time"] = now - 7300 },
                new JsonObject { ["PlayerID"] = Other(6), ["Msg"] = "在，还替你补了个洞", ["Time"] = now - 1800 }),
        };

        Letters.Send(player, "练武台捷报", "练武台", "你的伙伴守住了擂台，看客们扔来的赏钱都在这里。", new Pair(10300, 120));
        Letters.Send(player, "梅婆婆的汤", "梅婆婆", "天凉，趁热喝。碗记得还我。", new Pair(20400, 30));
        Letters.Send(player, "万灯会请柬", "万里金", "今夜百灯桥点灯，算盘我已经收起来了，放心来。");
        Letters.Send(player, "小钟的手记", "小钟", "今天我一共响了三次，有一次是打喷嚏。");
        Letters.Send(player, "岳止戈的回信", "岳止戈", "盾修好了。下次请不要拿它煎饼。");
    }
}
