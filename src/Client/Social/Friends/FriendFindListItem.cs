/*
 * Shows a player with battle power and a request button, whose label and colour tell whether
 * Client.Friend already counts the player as asked. RequestButton checks the black list, the
 * player's own profile, friendship and free room in this order; the first obstacle brings a toast
 * and nothing is sent.
 */
namespace GameUI;

/// <summary>A player whom the search has found or the server suggests.</summary>
public sealed class FriendFindListItem : ListCell<PlayerInfo>
{
    public CommonPlayerIcon icon;
    public Text txtBattlePower;
    public Text txtRequsetTag;
    public Image imgRequsetTag;
    public Color colNotRequset;
    public Color colHasRequset;

    public override void RefreshData()
    {
        Object.Name = info.PlayerID;
        icon.SetData(info);
        txtBattlePower.Value = $"{info.TotalBattlePower:#,0}";
        var isAsked = Client.Friend.IsInAskAddFriendList(info);
        txtRequsetTag.Value = isAsked ? "已申请" : "申请";
        txtRequsetTag.Color = imgRequsetTag.Color = isAsked ? colHasRequset : colNotRequset;
        PlaxoGrey.SetGreyMaterail(imgRequsetTag, isAsked);
    }

    public void ShowCard() => ChatPlayerInfoDialog.Show(info);

    public void RequestButton()
    {
        if (info.IsInBlackList)
            TextTip.Show($"请先将{PlayerText.Line(info.GetNickName())}从黑名单中移除");
        else if (info.IsMe)
            TextTip.Show("不能添加自己为好友");
        else if (info.IsMyFriend)
            TextTip.Show("对方已在好友列表中");
        else if (FriendBoard.HasRoom())
            Client.Friend.RequestFriend(info, success =>
            {
                // The row may be gone when the reply comes, but the toast still shows. A failed
                // request redraws the row too, as it may have changed who counts as asked.
                if (this)
                    RefreshData();
                if (success)
                    TextTip.Show("申请发送成功");
            });
    }
}
