namespace GameUI;

/// <summary>The open story tasks on the task screen.</summary>
public sealed class MainTaskList : Component
{
    readonly List<MainTaskItem> rows = [];
    List<MainTaskInfo> listed = [];

    public RectPlace rowsParent;
    public SceneObject goFinished;

    /// <summary>Fills the room that a short list leaves on television.</summary>
    public SceneObject goScenery;

    /// <summary>The height below the rows, which grows when the player folds one.</summary>
    public float RoomLeft => goFinished.Active ? 0 : Math.Max(Object.Rect!.Height - rowsParent.Height, 0);

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnTalkEnded, EventEnum.Task_Talk);

    /// <summary>Rows that the player has folded or unfolded stay so until other tasks are open.</summary>
    public void Refresh()
    {
        var tasks = Client.MainTask.NowTaskList();
        var areOthers = !tasks.SequenceEqual(listed);
        listed = tasks;
        while (rows.Count < tasks.Count)
            rows.Add(UI.LoadMenuAsInstance(rowsParent, nameof(MainTaskItem)).Get<MainTaskItem>()!);
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].Object.Active = i < tasks.Count;
            if (areOthers)
                rows[i].isShowDetail = tasks.Count == 1 || App.Television && i == 0;
            rows[i].SetItemData(tasks.ElementAtOrDefault(i));
        }
        goFinished.Active = tasks.Count == 0;
        goScenery.Active = App.Television && tasks.Count <= 1;
    }

    /// <summary>Waits until the task's condition has heard the event, too.</summary>
    void OnTalkEnded(EventEnum type, object[] args) => CallLater(Refresh, 0);
}
