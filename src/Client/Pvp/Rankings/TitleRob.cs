using System.Globalization;

namespace GameClient;

/// <summary>Some places of leaderboards carry a title, which who stands there may take from its holder.</summary>
static class TitleRob
{
    /// <param name="placeTitle">Names the tuning value that holds the title of a place: "Player.LevelTitleRob_1".</param>
    public static bool CanRob(PlayerInfo player, string placeTitle) =>
        int.TryParse(Client.System.GetMiscValue(placeTitle), CultureInfo.InvariantCulture, out var title)
        && Client.Item[title] is { NowAmount: < 1 } && player.IsMe;
}
