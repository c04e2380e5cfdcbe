namespace GameUI;

/// <summary>One of several markers of a chapter's progress. They are numbered in the order in which they are enabled.</summary>
public sealed class ChapterProcessTip : Component
{
    static readonly List<ChapterProcessTip> tips = [];

    public SceneObject redTip;

    int curIndex;

    /// <summary>Highlights the marker of this number alone, when there is one.</summary>
    public static void ShowTip(int index)
    {
        if (index < tips.Count)
            tips.ForEach(tip => tip.SetEnable(index));
    }

    public void SetEnable(int tipIndex) => redTip.Active = tipIndex == curIndex;

    protected override void OnEnabled()
    {
        curIndex = tips.Count;
        tips.Add(this);
    }

    protected override void OnDisabled() => tips.Clear();
}
