/*
 * Refills the page from the stored broadcasts when it is enabled and at each broadcast event. Rows
 * are only ever added, so a shorter list leaves the surplus ones switched off for later use.
 */
namespace GameUI;

/// <summary>The chat screen's page of the latest broadcasts, the newest at the bottom.</summary>
public sealed class SystemChat : Component
{
    public ScrollView scrollView;
    public RectPlace msgContentParent;
    public SceneObject goEmpty;

    /// <summary>The chat input, which has no use on this page.</summary>
    public SceneObject goInput;
    /// <summary>
    /// Counts entries before the timed ones are left out: if 5 of the newest 35 are timed, 30 rows
    /// show.
    /// </summary>
    public int showMsgCount = 35;

    readonly List<ChatButtonItem> rows = [];

    protected override void OnEnabled()
    {
        goInput.Active = false;
        SetData();
        Client.EventMgr.Listen(this, OnMsg, EventEnum.BroadCast_OnMsg);
    }

    public void OnMsg(EventEnum e, object[] args) => SetData();

    public void SetData()
    {
        var broadcasts = Client.Chat.Broadcast.GetLatestMsg(showMsgCount);
        // GetLatestMsg returns the newest first, while the row at index 0 has to hold the oldest.
        broadcasts.Reverse();
        goEmpty.Active = broadcasts.Count == 0;
        while (rows.Count < broadcasts.Count)
            rows.Add(UI.LoadMenuAsInstance(msgContentParent, "SystemChatItem").Get<ChatButtonItem>()!);
        foreach (var (index, row) in rows.Index())
        {
            row.Object.Active = index < broadcasts.Count;
            if (row.Object.Active)
                row.InitData(new(broadcasts[index]), ChatButtonItem.LineColor, isStrip: false);
        }
        Layout.Update(msgContentParent);
        scrollView.Position = Vector2.Zero;
    }
}
