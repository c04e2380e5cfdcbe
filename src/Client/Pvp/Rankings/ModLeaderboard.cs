namespace GameClient;

/// <summary>Fetches the leaderboards, keeps the player's own places on them, and robs titles. A failed request hands on null for its rows.</summary>
public partial class ModLeaderboard : ClientModule
{
    public readonly NotifyMark NotifyMark = new();
    /// <summary>Each is lit while a title waits on its board.</summary>
    public readonly NotifyMark UserLevelNotify = new();
    public readonly NotifyMark BattlePowerNotify = new();
    public readonly NotifyMark CampaignNotify = new();
    /// <summary>The player's places; 0 means not on the board.</summary>
    public int UserLevelRanking;
    public int TotalBatttlePowerRanking;
    public int ImmortalRanking;
    public int OfficerRanking;
    public int MazeTowerRanking;

    NotifyMark[] BoardMarks => [UserLevelNotify, BattlePowerNotify, CampaignNotify];

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("LeaderBoard")!;

    /// <param name="read">Turns the reply into rows, usually with <see cref="Rows{T}"/>.</param>
    static void GetBoard(string module, string action, JArray? arguments, Func<JArray, List<IPlayerLeader>> read, Action<bool, List<IPlayerLeader>?>? onDone)
    {
        List<IPlayerLeader>? rows = null;
        Client.DataPack.Request(module, action, arguments, reply => rows = read(reply), success => onDone?.Invoke(success, rows));
    }

    /// <param name="mark">Takes the title marks of these rows in place of those it had.</param>
    static List<IPlayerLeader> Rows<T>(JToken json, out int ownRanking, NotifyMark? mark = null) where T : PlayerInfo, IPlayerLeader, new()
    {
        var rows = json.AsArray().ToList<IPlayerLeader>(PlayerInfo.From<T>);
        ownRanking = rows.Find(row => row.Player.IsMe)?.RankingIndex ?? 0;
        if (mark == null)
            return rows;
        mark.CleanSub();
        foreach (var row in rows)
            row.TitleRobNotify?.SetParentNotify(mark);
        return rows;
    }

    public void GetCampaignLeaderBoard(Action<bool, List<IPlayerLeader>?>? onDone) =>
        Client.Campaign.GetLeaderBoard((success, rows) => onDone?.Invoke(success, rows));

    public void GetPlayerLevelLeaderBoard(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("Player", "GetLeaderBoard", null, reply => Rows<PlayerLeaderInfo>(reply[1], out UserLevelRanking, UserLevelNotify), onDone);

    public void GetTotalBattlePowerBoard(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("Player", "GetBattlePowerBoard", [Client.Me.GetTotalBattlePower()],
            reply => Rows<TotalBattlePowerLeaderInfo>(reply[1], out TotalBatttlePowerRanking, BattlePowerNotify), onDone);

    public void GetTeamDamageLeaderBoard(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("GuildCampaign", "GetTeamLeaderBoard", null, reply => Rows<TeamCampaignLeaderInfo>(reply[1], out _), onDone);

    /// <param name="onDone">Also gets the player's own place.</param>
    public void GetArtifactBattlePowerRank(Action<bool, int, List<IPlayerLeader>?>? onDone)
    {
        var own = 0;
        GetBoard("Artifact", "GetBattlePowerBoard", null,
            reply => [.. Rows<ArtifactBattlePowerLeaderInfo>(reply[1], out own).Cast<ArtifactBattlePowerLeaderInfo>().Order()],
            (success, rows) => onDone?.Invoke(success, own, rows));
    }

    /// <summary>Calls back only on success.</summary>
    public void GetImmortalRank(Action<bool, List<IPlayerLeader>?>? onDone) => Client.DataPack.Request("Immortal", "GetHonourBoard", null, reply =>
    {
        var rows = Rows<ImmortalRankInfo>(reply[0], out ImmortalRanking);
        onDone?.Invoke(true, rows);
    });

    public void GetOfficerRank(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("Officer", "GetOfficerBoard", null, reply => Rows<OfficerRankInfo>(reply[0], out OfficerRanking), onDone);

    public void GetJudgeComboRank(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("Officer", "GetJudgeComboRank", null, reply => Rows<JudgeComboInfo>(reply[0], out _), onDone);

    public void GetMazeLeaderBoard(Action<bool, List<IPlayerLeader>?>? onDone) =>
        GetBoard("Maze", "GetLeaderBoard", null, reply => Rows<MazeLeaderInfo>(reply[1], out MazeTowerRanking), onDone);

    /// <param name="onDone">Also gets a number that the server sends along, and the field that the board belongs to.</param>
    public void GetWorldBossLeaderBoard(Action<bool, int, WorldBossInfo?, List<IPlayerLeader>?>? onDone)
    {
        var number = 0;
        WorldBossInfo? field = null;
        GetBoard("WorldBoss", "GetLeaderBoard", null, reply =>
        {
            field = Client.WorldBoss[reply[0].AsInt()];
            number = reply[1].AsInt();
            if (field != null)
            {
                field.TotalDamage = reply[2].AsLong();
                field.MyDamage = reply[3].AsLong();
                field.Ranking = reply[4].AsInt();
            }
            return Rows<WorldBossLeaderInfo>(reply[5], out _);
        }, (success, rows) => onDone?.Invoke(success, number, field, rows));
    }

    /// <summary>Takes the title of the place that the player holds on a board.</summary>
    public void TitleRob(TitleRobType type, int index, Action<bool>? onDone) => Client.DataPack.Request("Player", "TitleRob", [(int)type, index], reply =>
    {
        Client.Bag.ApplyItemAmount(reply[0].AsArray(), null);
        Client.EventMgr.SendEvent(EventEnum.Player_TitleRob, type, index);
    }, onDone);

    /// <param name="modName">The server module of the ladder.</param>
    /// <param name="onDone">Gets the gold gained; only called on success.</param>
    public void WorshipPlayer(PlayerInfo player, string modName, Action<int>? onDone) => Client.DataPack.Request(modName, "Worship", [player.PlayerID], reply =>
    {
        Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
        onDone?.Invoke(Client.System.GetMiscValue<int>("Arena.WorshipReward"));
        Client.EventMgr.SendEvent(EventEnum.Achieve_Worship);
    });

    /// <summary>Collects the gold that worshippers have left. Calls back only on success.</summary>
    public void BeWorshipGetMoney(string modName, Action<bool, int>? onDone) => Client.DataPack.Request(modName, "BeWorshipGetMoney", null, reply =>
    {
        Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
        onDone?.Invoke(true, reply[2].AsInt());
    });

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        foreach (var mark in BoardMarks)
            mark.SetParentNotify(NotifyMark);
    }

    public override void ResetInfo() => UserLevelRanking = TotalBatttlePowerRanking = ImmortalRanking = OfficerRanking = MazeTowerRanking = 0;
}
