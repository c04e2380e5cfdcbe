/*
 * Shows who asks and how long ago, with buttons to accept or refuse. Labels and greying follow the
 * request's State, which changes when the answer's reply arrives; OnAnswered then redraws the row.
 * From then on both buttons only repeat the outcome in a toast.
 */
namespace GameUI;

/// <summary>A friend request. Once answered, the row stays with grey buttons until the page is rebuilt.</summary>
public sealed class FriendRequestListItem : ListCell<FriendRequest>
{
    public CommonPlayerIcon icon;
    public Text labTime;
    public Button butAgree;
    public Button butRefuse;

    bool IsAnswered => info.State != FriendRequestState.NewRequest;

    public override void RefreshData()
    {
        Object.Name = info.Player.PlayerID;
        icon.SetData(info.Player);
        labTime.Value = $"申请时间：{CommonUtil.GetSingleTime(DateTimeExt.GetTimeSpan(info.Time))}前";
        ShowButton(butAgree, info.State == FriendRequestState.Accepted ? "已同意" : "同意");
        ShowButton(butRefuse, info.State == FriendRequestState.Refuced ? "已拒绝" : "拒绝");
    }

    void ShowButton(Button button, string label)
    {
        button.Text = label;
        PlaxoGrey.SetGrey(button, IsAnswered);
    }

    public void ShowCard() => ChatPlayerInfoDialog.Show(info.Player);

    public void AgreeButton()
    {
        // Held in a local, since the row may show another request by the time the unblocking is
        // answered.
        var request = info;
        if (IsAnswered)
            ShowTip();
        else if (!request.Player.IsInBlackList)
            request.Accept(OnAnswered);
        else
            Client.Friend.DeleteBlackList(request.Player, success =>
            {
                // A blocked player must be off the black list before the request is accepted. If
                // that fails, the request stays open.
                if (success)
                    request.Accept(OnAnswered);
            });
    }

    public void RefuseButton()
    {
        if (IsAnswered)
            ShowTip();
        else
            info.Refuse(OnAnswered);
    }

    void OnAnswered(bool success)
    {
        // A failed answer leaves State unchanged, so there is nothing to redraw, and the row
        // itself may be gone by now.
        if (success && this)
            RefreshData();
    }

    public void ShowTip()
    {
        if (IsAnswered)
            TextTip.Show(info.State == FriendRequestState.Refuced ? "已拒绝该侠士请求" : "已同意该侠士请求");
    }
}
