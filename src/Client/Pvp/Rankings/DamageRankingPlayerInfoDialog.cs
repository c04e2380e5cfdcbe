/*
 * Shows a player's card with the heroes of the recorded team, and lets the viewer add or delete
 * the friend or start a private chat. Show opens it for others only, and SetData keeps the row
 * that the buttons later act on. Friend requests and deletions run after a confirmation and report
 * back through callbacks.
 */
namespace GameUI;

/// <summary>The card of a player on the damage board of a guild's campaign, with the team that dealt the damage.</summary>
public sealed class DamageRankingPlayerInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_DamageRankingPlayerInfo,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Chat/DamageRankingPlayerInfoDialog"]);

    public CommonPlayerIcon icon;
    public Text labID;
    /// <summary>Its parent is the friend button.</summary>
    public Text labButton;
    public CommonHeroIconBase[] heros = [];

    TeamCampaignLeaderInfo info;

    string PlayerName => PlayerText.Line(info.GetNickName());

    public static void Show(TeamCampaignLeaderInfo row)
    {
        if (row.IsMe)
            TextTip.Show("当前为自己的信息");
        else
            UI.Dialog.ShowUI<DamageRankingPlayerInfoDialog>(ThisInfo, dialog => dialog.SetData(row));
    }

    public void SetData(TeamCampaignLeaderInfo? row)
    {
        if (row == null)
        {
            UI.Dialog.CloseUI();
            return;
        }
        info = row;
        labButton.Value = row.IsMyFriend ? "删除好友" : "添加好友";
        var friendButton = labButton.Place.Parent!.Object.Get<Button>()!;
        // A friend can be deleted at any time, but a player who is already in the request list
        // can't be asked again.
        friendButton.Usable = row.IsMyFriend || !Client.Friend.IsInAskAddFriendList(row);
        PlaxoGrey.SetGrey(friendButton, !friendButton.Usable);
        icon.SetData(row);
        labID.Value = row.PlayerID;
        // Without a team each cell is given null.
        foreach (var (slot, cell) in heros.Index())
            cell.SetData(row.Team?.GetHero(slot));
    }

    public void FriendButton()
    {
        // Checked anew on the tap, since the friendship may have changed after SetData set the
        // button.
        if (info.IsMyFriend)
            NoticeTip.Warn($"是否删除好友：{PlayerName}?", () => Client.Friend.DeleteFriend(info, OnDeleted));
        else if (Client.Friend.IsInAskAddFriendList(info))
            TextTip.Show("对方已在申请列表中");
        else if (FriendBoard.HasRoom())
            NoticeTip.Ask($"是否向{PlayerName}发送好友申请?", () => Client.Friend.RequestFriend(info, OnRequested));
    }

    static void OnDeleted(bool success)
    {
        if (success)
            UI.Dialog.CloseDialog(ThisInfo.Type);
    }

    void OnRequested(bool success)
    {
        // Filling the card again updates the button's label and whether it can be used, provided
        // the dialog still exists.
        if (success && this)
            SetData(info);
    }

    public void PrivateChatButton()
    {
        var session = Client.Chat.PrivateChat.StartSession(info);
        UI.Dialog.CloseUI();
        ChatBoard.Show(session, null);
    }
}
