namespace GameUI;

/// <summary>The friends menu. Its tabs show the friends, the search, the requests and the black list.</summary>
public sealed class FriendBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Friend,
        ["UI/Dialog/Common/MenuBackgroundNoClick", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Friend/FriendBoard"])
        { SortIndex = 0 };

    public Text txtTitle;

    /// <summary>The dot on the tab of the requests.</summary>
    public CommonRedPoint redPoint;

    public static void Show() => WhenLoaded(() => UI.Dialog.ShowUI<FriendBoard>(ThisInfo));

    /// <summary>Reloads the friends and the black list and then calls back, unless friends are locked or a request fails.</summary>
    internal static void WhenLoaded(Action open)
    {
        if (!FuncLock.Pass(Client.Friend.GetFunc()))
            return;
        Client.Friend.InitMyFriends(false, hasFriends =>
        {
            if (hasFriends)
                Client.Friend.InitMyBlackFriends(false, OnBlackList);
        });

        void OnBlackList(bool success)
        {
            if (success)
                open();
        }
    }

    /// <summary>Returns whether the player can have another friend, and tells when not. A request that is refused would count as asked.</summary>
    internal static bool HasRoom()
    {
        if (Client.Friend.IsFull)
            TextTip.Show("好友数量已达上限");
        return !Client.Friend.IsFull;
    }

    public override void SetData()
    {
        txtTitle.Value = Client.Friend.GetFunc().DisplayName;
        redPoint.SetData(Client.Friend.RequestMark);
    }
}
