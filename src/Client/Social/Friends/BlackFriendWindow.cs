/*
 * Lists the blocked players with their count and the limit, and shows a notice when there are
 * none. SetData rebuilds everything from Client.Friend when the page is enabled, when IUpToDate
 * reports changes, and when the player goes back from the player card to the friends menu.
 */
namespace GameUI;

/// <summary>The friend board's page of blocked players.</summary>
public sealed class BlackFriendWindow : Singleton<BlackFriendWindow>, IUpToDate
{
    public LoopListContent friendList;
    public Text labCount;

    /// <summary>Its parent is the panel that shows while the list is empty.</summary>
    public Text txtNoInfo;

    protected override void OnEnabled()
    {
        SetData();
        UI.Dialog.OnBack += DoDialogBack;
    }

    protected override void OnDisabled()
    {
        // Undoes the subscription of OnEnabled; without it each enabling would add another
        // handler.
        UI.Dialog.OnBack -= DoDialogBack;
        friendList.ClearData();
    }

    public void SetData()
    {
        var list = Client.Friend.GetBlackFriendList();
        txtNoInfo.Place.Parent!.Object.Active = list.Count == 0;
        txtNoInfo.Value = "当前无黑名单";
        friendList.Refill(list);
        labCount.Value = $"上限：{list.Count}/{Client.Friend.Limit}";
    }

    public void ResetData() => SetData();
    void IUpToDate.ShowChanges() => SetData();

    public void DoDialogBack(UIStack left, UIStack now)
    {
        // Other steps back leave the list as it is.
        if (left.Dialog == UIType.Dialog_ChatPlayerInfo && now.Menu == UIType.Menu_Friend)
            SetData();
    }
}
