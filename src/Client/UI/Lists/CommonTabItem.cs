namespace GameUI;

/// <summary>A tab in a list of tabs. The list's owner deselects the previous tab.</summary>
public class CommonTabItem : BaseLoopListItem, IPointerClick
{
    /// <summary>Called with the tab's index when the player selects it.</summary>
    public Action<int>? OnClick;
    public Text txtName1, txtName2;
    public SceneObject goSelect, goUnSelect;
    public SceneObject? goRedPoint;
    public NotifyMark NotifyMark = new();

    public bool IsSelect { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        txtName1.Value = txtName2.Value = (string)obj!;
        Object.Name = index.ToString();
        Check();
    }

    public override void RefreshData() => Check();

    public void SetSelect(bool isSelect)
    {
        IsSelect = isSelect;
        goSelect.Active = isSelect;
        goUnSelect.Active = !isSelect;
    }

    public void Check()
    {
        if (goRedPoint)
            goRedPoint.Active = NotifyMark.IsNotify;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsSelect)
            return;
        SetSelect(true);
        Check();
        OnClick?.Invoke(itemIndex);
    }
}
