/*
 * Lists players who can be asked to become friends: suggestions when the page opens, search
 * results after that. Both requests end in ShowFound, which filters the players, switches the
 * empty notice and fills the list.
 */
namespace GameUI;

/// <summary>The friend board's page that suggests players and finds them by name or id.</summary>
public sealed class FindFriendWindow : Component
{
    public TextInput inputName;

    /// <summary>Its parent is the panel that shows while the list is empty.</summary>
    public Text txtNoInfo;
    public LoopListContent playerList;

    protected override void OnEnabled()
    {
        inputName.Value = "";
        txtNoInfo.Place.Parent!.Object.Active = false;
        FindRandomList();
    }

    protected override void OnDisabled() => playerList.ClearData();

    /// <summary>
    /// Suggestions leave out existing friends. A search lists whomever it finds, and the row's
    /// request button then tells if that player is a friend already.
    /// </summary>
    public void FindRandomList() => Client.Friend.FindRandom((_, players) => ShowFound(players, player => !player.IsMyFriend));

    public void FindFriendList()
    {
        // Only the verdict is used here; the search sends the text as typed.
        Client.Words.Filter(inputName.Value, out var isSensitive);
        if (inputName.Value == "")
            TextTip.Show("请输入要查找的侠士昵称或ID");
        else if (isSensitive)
            TextTip.Show("您输入的文字中包含敏感字符，请检查");
        else
            Client.Friend.FindFriend(inputName.Value, (_, players) => ShowFound(players, _ => true));
    }

    void ShowFound(List<PlayerInfo>? players, Predicate<PlayerInfo> listed)
    {
        // The reply can arrive after the page is gone. A null list leaves the page as it was.
        if (players == null || !this)
            return;
        var shown = players.FindAll(listed);
        txtNoInfo.Place.Parent!.Object.Active = shown.Count == 0;
        txtNoInfo.Value = "当前无可添加的好友";
        SetListData(shown);
    }

    public void SetListData(List<PlayerInfo> players) => playerList.setData(players);
}
