/*
 * Lists the friends whose HaveHome is set. Show opens the board through FriendBoard.WhenLoaded, as
 * the rows come from the friend list. SetData fills the list the first time, while friend events
 * and a return to the board refill it.
 */
using System.Collections;

namespace GameUI;

/// <summary>The friends who have a home to visit.</summary>
public sealed class HomeFriendBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_HomeFriend,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomeFriendBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    public LoopListContent lpContent;
    public SceneObject gmNullFirend;

    public static void Show() => FriendBoard.WhenLoaded(() => UI.Dialog.ShowUI<HomeFriendBoard>(ThisInfo));

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnFriendChange, EventEnum.Friend_OnNewFriend, EventEnum.Friend_OnDelete);

    /// <summary>
    /// Ignores which friend came or went and filters the whole list again.
    /// </summary>
    void OnFriendChange(EventEnum type, object[] args) => Fill(lpContent.Refill);

    public override void SetData() => Fill(lpContent.setData);

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Lets the rows read ClearFriends again, which may have grown while a friend's home was
        // open.
        Fill(lpContent.Refill);
    }

    /// <summary>
    /// Takes the list's own method as a parameter, so that the filter and the empty notice are the
    /// same for setData and Refill.
    /// </summary>
    void Fill(Action<IList, Action?> show)
    {
        var hosts = Client.Friend.GetFriendList().FindAll(friend => friend.HaveHome);
        gmNullFirend.Active = hosts.Count == 0;
        show(hosts, null);
    }
}
