using System.Collections;

namespace GameUI;

/// <summary>Topics on the left, their questions on the right. One answer is open at a time.</summary>
public sealed class QuestionHelperDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Helper,
        [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/QuestionHelper/QuestionHelperDialog"]);

    public static QuestionHelperDialog? Ins { get; private set; }

    readonly List<QuestionHelperItem> helperItemPool = [];
    Routine? filling;

    public LoopListContent DirTable;
    public RectPlace ContentTable;
    public SceneObject NoContentFlag;
    public ToggleGroup DirToggleGroup;
    public ListItemName HelperItem = ListItemName.QuestionHelperItem;

    /// <summary>The entries appear one after another; the first <see cref="mMaxCount"/> take <see cref="mEachTime"/> seconds.</summary>
    public bool IsIEnumerator = true;
    public float mEachTime = .2f;
    public int mMaxCount = 10;

    public int ShownDir { get; private set; }

    public static void Show() => UI.Dialog.ShowUI<QuestionHelperDialog>(ThisInfo);

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (Ins == this)
            Ins = null;
    }

    public override void SetData()
    {
        SetContentList(0);
        SetDirList();
    }

    public void SetDirList() => DirTable.setData(Client.Helper.GetAllDirList());

    public void SetContentList(int dirIndex)
    {
        ShownDir = dirIndex;
        if (filling != null)
            StopRoutine(filling);
        CheckActive();
        ContentTable.AnchoredPosition = Vector2.Zero;
        var entries = Client.Helper.GetAllContentDic(dirIndex);
        SetNoItemActive(entries == null);
        filling = entries == null ? null : StartRoutine(Fill(entries));
    }

    public void SetNoItemActive(bool isActive) => NoContentFlag.Active = isActive;
    public QuestionHelperItem SpawnHelperItem(Place parent) => UI.LoadMenuAsInstance(parent, $"{HelperItem}").Get<QuestionHelperItem>()!;
    public void CheckActive() => helperItemPool.ForEach(item => item.Object.Active = false);

    IEnumerator Fill(List<QuestionHelperContent> entries)
    {
        if (IsIEnumerator)
            yield return null;
        for (var i = 0; i < entries.Count; i++)
        {
            if (i == helperItemPool.Count)
                helperItemPool.Add(SpawnHelperItem(ContentTable));
            helperItemPool[i].Object.Active = true;
            helperItemPool[i].OnSetItemData(i, entries[i]);
            if (IsIEnumerator)
                yield return Wait.RealSeconds(mEachTime / Math.Min(entries.Count, mMaxCount));
        }
    }
}
