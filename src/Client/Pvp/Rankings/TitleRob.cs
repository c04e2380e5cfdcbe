namespace GameClient;

/// <summary>Some leaderboard ranks carry a title, which the player at that rank may take from its holder.</summary>
static class TitleRob
{
    /// <param name="placeTitle">The tuning value that holds the rank's title, such as "Player.LevelTitleRob_1".</param>
    public static bool CanRob(PlayerInfo player, string placeTitle) =>
        int.TryParse(Client.System.GetMiscValue(placeTitle), out var title)
        && Client.Item[title] is { NowAmount: < 1 } && player.IsMe;
}
