/*
 * Draws a friend or blocked player and shows just the buttons that apply; a blocked player gets
 * neither send button. The gift buttons open dialogs, while the experience buttons send their
 * request directly and share the callback that ToastOnSuccess builds.
 */
namespace GameUI;

/// <summary>A row of the friend list or of the black list.</summary>
public sealed class FriendListItem : ListCell<FriendInfo>
{
    public CommonPlayerIcon icon;
    public Text labTotalPower;
    public SceneObject goGetGift;
    public SceneObject goSendGift;
    public SceneObject goGetExp;
    public SceneObject goSendExp;

    public override void RefreshData()
    {
        Object.Name = info.PlayerID;
        icon.SetData(info);
        labTotalPower.Value = $"{info.TotalBattlePower:#,0}";
        goGetGift.Active = info.HasGift;
        goSendGift.Active = !info.IsBlackFriend;
        goGetExp.Active = info.ReceivedExp > 0;
        goSendExp.Active = info.CanSendExp;
    }

    public void ShowCard() => ChatPlayerInfoDialog.Show(info);
    public void SendGiftButton() => SendGiftDialog.Show(info);
    public void GetGiftButton() => GetGiftDialog.Show(info);

    public void SendExpButton()
    {
        // Checked again on the tap, because the data may have changed since the row was drawn.
        if (info.CanSendExp)
            info.SendExp(ToastOnSuccess($"{Client.Friend.ExpName}赠送成功"));
        else
            TextTip.Show($"今日{Client.Friend.ExpName}已经送过啦");
    }

    public void GetExpButton()
    {
        // The toast's text is built before the request goes out; the reply sets ReceivedExp to 0,
        // so later it would name 0.
        if (info.ReceivedExp > 0)
            info.GetExp(ToastOnSuccess($"成功领取 {Colored.Green(info.ReceivedExp)} 个{Client.Friend.ExpName}"));
        else
            TextTip.Show($"没有{Client.Friend.ExpName}可以领取");
    }

    Action<bool> ToastOnSuccess(string toast) => success =>
    {
        if (!success)
            return;
        TextTip.Show(toast);
        // The list may have dropped the row before the reply; the toast is shown regardless.
        if (this)
            RefreshData();
    };
}
