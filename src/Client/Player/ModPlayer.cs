namespace GameClient;

/// <summary>Holds the signed-in player and the level table.</summary>
public partial class ModPlayer : ClientModule
{
    /// <summary>Empty until the server has sent the player's state.</summary>
    public MeInfo Me { get; private set; } = new();
    public readonly SortedList<int, PlayerLevelData> Levels = [];

    public int MaxLevel => Levels.Count;

    /// <summary>For players who have chosen none.</summary>
    public int DefaultAvatar => Client.System.GetMiscValue<int>("Player.DefaultAvatar");
    public int DefaultFrame => Client.System.GetMiscValue<int>("Player.DefaultFrame");

    /// <summary>The red dot on the player's portrait.</summary>
    public NotifyMark NotifyMark { get; } = new();

    /// <summary>Asks the server to check whether the month card has expired.</summary>
    public void CheckMonthCard() => Client.DataPack.Request("Player", "CheckMonthCard", []);

    /// <param name="onDone">The team is null when the request failed or the player has none.</param>
    public void GetPlayerTeam(string playerId, Action<bool, TeamInfo?> onDone)
    {
        TeamInfo? team = null;
        Client.DataPack.Request("Player", "GetPlayerTeam", [playerId], reply =>
        {
            if (reply.First is not JArray heroes)
                return;
            team = new();
            team.LoadHero(heroes);
        }, success => onDone(success, team));
    }

    public override void InitData(DbAccess db) => db.Read("Player", Levels, row => new(row), "Level");

    public override void InitInfo(JObject json)
    {
        WatchCollections();
        if (json is { IsValid: true })
            Me.InitInfo(json);
    }

    public override void OnClockSet() => Me.FollowClock();

    public override void ResetInfo()
    {
        Me = new();
        ResetCollections();
        NotifyMark.Reset();
    }
}
