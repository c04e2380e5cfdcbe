/*
 * Shows one topic as a toggle row: binding fills it from the topic, and switching it on makes the
 * dialog show that topic's questions, found by row index.
 */
namespace GameUI;

/// <summary>A topic of the question helper.</summary>
public sealed class QuestionHelperDirItem : BaseLoopListItem
{
    public TextToggle toggle;

    QuestionHelperDir? mDir;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // Null if the object is no topic; SetData then leaves the row as it was.
        mDir = obj as QuestionHelperDir;
        SetData();
    }

    public void SetData()
    {
        var dialog = QuestionHelperDialog.Ins;
        if (mDir == null || !dialog)
            return;
        toggle.Text = mDir.mDirName;
        toggle.SetQuietly(itemIndex == dialog.ShownDir);
        toggle.Group = dialog.DirToggleGroup;
    }

    public void OnToggled(bool isOn)
    {
        var dialog = QuestionHelperDialog.Ins;
        // The topic already shown is not loaded again.
        if (isOn && dialog && itemIndex != dialog.ShownDir)
            dialog.SetContentList(itemIndex);
    }
}
