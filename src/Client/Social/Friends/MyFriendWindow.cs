/*
 * Shows the friends with their limit and runs the bulk sending and collecting of experience. Fill
 * takes a sorted list from Client.Friend and keeps it in list, from which AllSendButton and
 * AllGetButton choose their friends. Events lead to a refill or a redraw, and a batch ends in
 * Finish.
 */
using System.Collections;

namespace GameUI;

/// <summary>The friend board's page of friends.</summary>
public sealed class MyFriendWindow : Component, IUpToDate
{
    static readonly EventEnum[] changes =
    [
        EventEnum.Friend_OnNewFriend, EventEnum.Friend_OnDelete,
        EventEnum.Friend_OnReceiveGift, EventEnum.Friend_OnGiftGet, EventEnum.Friend_OnReceiveExp,
    ];

    public LoopListContent friendList;
    public Text txtLimit;

    /// <summary>Its parent is the panel that shows while the list is empty.</summary>
    public Text txtNoInfo;

    List<FriendInfo> list = [];

    protected override void OnEnabled()
    {
        SetData();
        Client.EventMgr.Listen(this, OnFriendChange, changes);
        UI.Dialog.OnBack += DoDialogBack;
    }

    protected override void OnDisabled()
    {
        // Without this UI.Dialog would go on calling a disabled page.
        UI.Dialog.OnBack -= DoDialogBack;
        friendList.ClearData();
    }

    public void SetData() => Fill(friendList.setData);
    void IUpToDate.ShowChanges() => Fill(friendList.Refill);

    void Fill(Action<IList, Action?> show)
    {
        list = Client.Friend.GetFriendList();
        txtNoInfo.Place.Parent!.Object.Active = list.Count == 0;
        txtNoInfo.Value = "当前无好友";
        show(list, null);
        txtLimit.Value = $"好友上限：{list.Count}/{Client.Friend.Limit}";
    }

    public void RefreshData() => friendList.RefreshItemData();

    public void OnFriendChange(EventEnum type, object[] args)
    {
        // A friend who came or went changes the rows, so the list is refilled; gifts and
        // experience change just what a row shows.
        if (type is EventEnum.Friend_OnNewFriend or EventEnum.Friend_OnDelete)
            Fill(friendList.Refill);
        else
            RefreshData();
    }

    public void DoDialogBack(UIStack left, UIStack now)
    {
        // Gifts may have been collected or deleted in the dialog that was just left.
        if (left.Dialog == UIType.Dialog_GetGift && now.Menu == UIType.Menu_Friend)
            RefreshData();
    }

    public void BtnShowLog() => Client.Friend.GetFriendLog((success, logs) =>
    {
        // logs can be null on success, when the server has none.
        if (success)
            FriendLogDialog.Show(logs);
    });

    public void AllSendButton()
    {
        var receivers = list.FindAll(friend => friend.CanSendExp);
        if (receivers.Count == 0)
            TextTip.Show($"没有可赠送{Client.Friend.ExpName}");
        // With no receivers the loop does nothing, so the toast above needs no return after it.
        foreach (var friend in receivers)
            friend.SendExp(success =>
            {
                if (friend == receivers[^1])
                    Finish(success, $"{Client.Friend.ExpName}赠送成功");
            });
    }

    public void AllGetButton()
    {
        var senders = list.FindAll(friend => friend.ReceivedExp > 0);
        if (senders.Count == 0)
            TextTip.Show($"没有可领取{Client.Friend.ExpName}");
        // One counter shared by the callbacks: with 30 and 20 waiting, two successes give 50, and
        // if the first fails the toast says 20.
        var total = 0;
        foreach (var friend in senders)
        {
            // Read before the request, since ReceivedExp may have changed by the time of the
            // answer.
            var waiting = friend.ReceivedExp;
            friend.GetExp(success =>
            {
                if (success)
                    total += waiting;
                if (friend == senders[^1])
                    Finish(total > 0, $"成功领取 {total} 个{Client.Friend.ExpName}");
            });
        }
    }

    /// <summary>The last request of a batch has been answered.</summary>
    void Finish(bool success, string toast)
    {
        if (success)
            TextTip.Show(toast);
        // The toast does not depend on the page, but the refill needs it to exist still.
        if (this)
            Fill(friendList.Refill);
    }
}
