/*
 * Shows a friend's icon, power and whether the player has swept there, and opens the friend's card
 * or home.
 */
namespace GameUI;

/// <summary>A friend whose home can be visited.</summary>
public sealed class HomeFriendItem : ListCell<FriendInfo>
{
    public CommonPlayerIcon icon;
    public Image imgCanClean;
    public Text txtCleaned;
    public Text txtTotalPower;

    public override void RefreshData()
    {
        // The player needs a home of their own here, because the list of swept friends belongs to
        // its Family.
        var isSwept = Client.Me.Home!.Family.ClearFriends.Contains(info.PlayerID);
        Object.Name = info.PlayerID;
        icon.SetData(info);
        txtTotalPower.Value = $"{info.TotalBattlePower:#,0}";
        imgCanClean.Object.Active = !isSwept;
        txtCleaned.Object.Active = isSwept;
    }

    public void ShowCard() => ChatPlayerInfoDialog.Show(info);

    public void BtnEnter() => Client.Home.VisitFriend(info.PlayerID, home =>
    {
        // A failed visit gives null; then, or when the home has no name, the player stays on the
        // list.
        if (home?.Name != null)
            HomeBoard.Show(home);
    });
}
