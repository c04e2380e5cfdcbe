/*
 * Shows the requests of Client.Friend.RequestList and answers them in bulk. Enabling fills the
 * list and then listens for Friend_OnRequest; that event, ShowChanges and the last answer of a
 * bulk action refill it. These paths share Fill and differ in the list method they hand to it.
 */
using System.Collections;

namespace GameUI;

/// <summary>The friend board's page of incoming requests.</summary>
public sealed class FriendRequestWindow : Component, IUpToDate
{
    public LoopListContent friendList;

    /// <summary>Its parent is the panel that shows while the list is empty.</summary>
    public Text txtNoInfo;

    protected override void OnEnabled()
    {
        SetData();
        Client.EventMgr.Listen(this, RefreshData, EventEnum.Friend_OnRequest);
    }

    protected override void OnDisabled() => friendList.ClearData();

    public void RefreshData(EventEnum type, object[] args) => Fill(friendList.Refill);

    public void SetData() => Fill(friendList.setData);
    void IUpToDate.ShowChanges() => Fill(friendList.Refill);

    void Fill(Action<IList, Action?> show)
    {
        var list = Client.Friend.RequestList;
        txtNoInfo.Place.Parent!.Object.Active = list.Count == 0;
        txtNoInfo.Value = "当前无好友申请";
        show(list.FindAll(request => !request.Player.IsMyFriend), null);
    }

    public void AllAgreeButton() => AnswerAll((request, onDone) => request.Accept(onDone));
    public void AllRefuseButton() => AnswerAll((request, onDone) => request.Refuse(onDone));

    void AnswerAll(Action<FriendRequest, Action<bool>?> answer)
    {
        // The loop runs over a copy, since an answer may change RequestList and a changed list
        // would break the foreach.
        var requests = Client.Friend.RequestList.ToList();
        // With three requests the third alone gets a callback, so the page refills once; with
        // none, requests[^1] is not evaluated.
        foreach (var request in requests)
            answer(request, request == requests[^1] ? OnLastAnswer : null);

        void OnLastAnswer(bool success)
        {
            // The answer can arrive after the window is gone.
            if (this)
                Fill(friendList.Refill);
        }
    }
}
