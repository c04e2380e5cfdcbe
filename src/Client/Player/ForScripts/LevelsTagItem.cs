/*
 * Shows one range of levels as a tab and reports clicks by the tab's position in its list.
 * Selection is not changed by a click here; the owner reacts to OnClick and calls SetSeletion.
 */
namespace GameUI;

/// <summary>The tab of a range of levels.</summary>
public sealed class LevelsTagItem : BaseLoopListItem, IPointerClick
{
    public SceneObject goNormal;
    public SceneObject goSelected;
    public Text[] txtName = [];

    string levelRange = "";

    public Action<int>? OnClick { get; set; }
    public int LevelRangeID { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // Data that is not a string leaves the previous range in the labels.
        if (obj is string range)
            levelRange = range;
        LevelRangeID = index;
        Object.Name = $"{index}";
        foreach (var label in txtName)
            label.Value = $"{levelRange}级";
    }

    public void SetSeletion(bool isSelect)
    {
        goSelected.Active = isSelect;
        goNormal.Active = !isSelect;
    }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke(LevelRangeID);
}
