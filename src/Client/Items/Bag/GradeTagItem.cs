namespace GameUI;

/// <summary>One grade in the filter of the bag.</summary>
public sealed class GradeTagItem : BaseLoopListItem
{
    public Toggle togSelect;
    public Image imgDisc;
    public Image imgName;

    /// <summary>Gets the grade and whether it is picked now.</summary>
    public Action<int, bool>? OnValueChange;

    ItemClass itemClass = ItemClass.Equipment;

    public int Grade { get; private set; }

    /// <summary>Equipment has its own names for the grades.</summary>
    public ItemClass ItemClass
    {
        get => itemClass;
        set
        {
            itemClass = value;
            imgName.Sprite = AtlasManager.GetSprite((value == ItemClass.Equipment ? "Text_Equip_Grade_" : "Text_Grade_") + (itemIndex + 1));
        }
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Grade = (int)obj!;
        Object.Name = $"Grade{Grade}";
        imgDisc.Sprite = AtlasManager.GetSprite("Frame_BG_Circle_Grade_" + Grade);
        RefreshData();
    }

    public override void RefreshData() => togSelect.SetQuietly(PackageBoard.instance is { } board && board.IsChosen(Grade));

    public void OnToggle(bool isOn) => OnValueChange?.Invoke(Grade, isOn);
}
