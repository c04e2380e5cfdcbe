namespace Game;

/// <summary>A player of the room, for the screen.</summary>
public class FakeWorldBossPlayerInfo(PlayerInfo playerInfo, List<List<HeroInfo?>> heroInfos)
{
    public readonly PlayerInfo PlayerInfo = playerInfo;
    public readonly List<List<HeroInfo?>> HeroInfos = heroInfos;

    /// <summary>A room tells no profiles, so the first hero gives the portrait and the level. Returns null for a player without heroes.</summary>
    public static FakeWorldBossPlayerInfo? Of(FakeWorldBossPlayer player)
    {
        if (player.TeamInfosList.SelectMany(team => team).FirstOrDefault(hero => hero != null) is not { } first)
            return null;
        var profile = new JObject
        {
            ["ID"] = player.PlayerId,
            ["Nickname"] = player.PlayerName,
            ["Level"] = first.Level.Level,
            ["AvatarID"] = first.Data.Data.ID,
            ["FrameID"] = Client.System.GetMiscValue<int>("Player.DefaultFrame"),
        };
        return new(PlayerInfo.From(profile), player.TeamInfosList);
    }
}
