namespace GameUI;

/// <summary>A screen that is a menu of its own or a page inside the <see cref="ActivityBoard"/>.</summary>
public abstract class ActivityPage<T> : DialogUI<T>, IUpToDate where T : ActivityPage<T>
{
    /// <summary>The title and the back button, which a page inside the board does without.</summary>
    public SceneObject goMenuFrame;
    public RectPlace rectPage;

    /// <summary>How far the page stands from the middle in a menu of its own.</summary>
    public Vector3 menuOffset;

    /// <summary>How much wider and higher the page is in a menu of its own, which has no list of activities.</summary>
    public Vector2 menuGrowth;

    protected bool IsInBoard => Object.GetAbove<ActivityBoard>();

    protected static BaseUIInfo Register(UIType type, string path) =>
        new(type, [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, path]) { SortIndex = 0 };

    /// <summary>A draw is being shown. Whatever changes meanwhile must not cut it short, nor tell its result.</summary>
    protected virtual bool IsDrawing => false;

    void IUpToDate.ShowChanges()
    {
        if (!IsDrawing)
            SetData();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        goMenuFrame.Active = !IsInBoard;
        if (IsInBoard)
            return;
        rectPage.LocalPosition += menuOffset;
        rectPage.Size += menuGrowth;
    }
}
