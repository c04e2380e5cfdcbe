/*
 * Fills a player from JSON written here and shows the card for players of other servers; Screen
 * receives one delegate that opens the dialog and CloseUI to close it.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Walks the screens that show other players.</summary>
sealed class Players : IFeature
{
    public void Walk(Guide guide) => guide.Screen("PlayerOfAnotherServer", () =>
    {
        var player = new PlayerInfo();
        player.InitInfo("""
            {"ID": "2_2081", "AvatarID": 31804, "FrameID": 31903, "TitleID": 32103, "Nickname": "寒江雪", "Level": 58, "VipLevel": 5,
             "Guild": {"ID": "8", "Name": "听潮阁"}}
            """);
        CommonAcrossPlayerInfoDialog.Show(player);
    }, UI.Dialog.CloseUI);
}
