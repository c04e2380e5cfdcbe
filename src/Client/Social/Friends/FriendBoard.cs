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

    /// <summary>Opens the board once both lists have been reloaded.</summary>
    public static void Show()
    {
        if (!FuncLock.Pass(Client.Friend.GetFunc()))
            return;
        Client.Friend.InitMyFriends(false, hasFriends =>
        {
            if (hasFriends)
                Client.Friend.InitMyBlackFriends(false, Open);
        });

        static void Open(bool hasBlackList)
        {
            if (hasBlackList)
                UI.Dialog.ShowUI<FriendBoard>(ThisInfo);
        }
    }

    public override void SetData()
    {
        txtTitle.Value = Client.Friend.GetFunc().DisplayName;
        redPoint.SetData(Client.Friend.RequestMark);
    }
}
