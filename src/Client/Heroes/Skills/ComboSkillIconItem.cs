namespace GameUI;

/// <summary>A <see cref="ComboBuffIcon"/> as a cell of a list of buffs.</summary>
public sealed class ComboSkillIconItem : BaseLoopListItem
{
    public ComboBuffIcon icon;

    BuffInfo? info;

    public static BuffIcon Instantiate(BuffIcon original, Vector3 localPosition) => BuffIcon.Instantiate(original, localPosition);

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as BuffInfo;
        RefreshData();
    }

    public override void RefreshData()
    {
        if (info != null)
            icon.SetData(info);
    }
}
