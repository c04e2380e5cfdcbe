namespace Game;

/// <summary>A player of the room, for the screen.</summary>
public class FakeWorldBossPlayerInfo(PlayerInfo playerInfo, List<List<HeroInfo?>> heroInfos)
{
    public readonly PlayerInfo PlayerInfo = playerInfo;
    public readonly List<List<HeroInfo?>> HeroInfos = heroInfos;

    /// <summary>Whether the player has nobody on the court.</summary>
    public bool IsFallen { get; private init; }

    /// <summary>
    /// A room tells no profiles, so the hero who fights now, or has fallen last, gives the portrait and the level. Returns null for a player
    /// without heroes.
    /// </summary>
    public static FakeWorldBossPlayerInfo? Of(FakeWorldBossPlayer player)
    {
        if ((player.MyAliveHeros.FirstOrDefault() ?? player.TeamInfosList.SelectMany(team => team).FirstOrDefault(hero => hero != null)) is not { } shown)
            return null;
        var profile = new JObject
        {
            ["ID"] = player.PlayerId,
            ["Nickname"] = player.PlayerName,
            ["Level"] = shown.Level.Level,
            ["AvatarID"] = shown.Data.Data.ID,
            ["FrameID"] = Client.System.GetMiscValue<int>("Player.DefaultFrame"),
        };
        return new(PlayerInfo.From(profile), player.TeamInfosList) { IsFallen = player.state != FakeWorldBossPlayer.State.Playing };
    }
}
