namespace GameUI;

/// <summary>A piece of equipment in its frame: the icon that all screens share. A template may leave parts out.</summary>
public class CommonEquipIcon : BaseLoopListItem
{
    public Image? sprIcon;
    public Image? sprFrame;
    public Text? labName;
    public Text? labEnchantLevel;
    public Text? labType;
    public Text? labHeroLevel;
    public CommonEquipGems? equipGems;

    /// <summary>Null while the icon shows a kind of equipment instead of a piece.</summary>
    public EquipInfo? Info { get; private set; }

    /// <summary>Null hides the gem dots and leaves the rest as it is.</summary>
    public void SetItemIconData(EquipInfo? info)
    {
        if (equipGems)
            equipGems.SetInfo(info);
        if (info != null)
            SetItemData(info);
    }

    /// <summary>Shows a kind of equipment in a grade, such as a drop that is not rolled yet.</summary>
    public void SetItemIconData(EquipData? data, int rating)
    {
        if (data == null)
            return;
        Info = null;
        if (equipGems)
            equipGems.SetInfo(null);
        SetItemData(data, rating);
    }

    public void SetItemData(EquipInfo info)
    {
        Info = info;
        SetItemData(info.Data, info.Grade);
    }

    public void SetItemData(EquipData data, int rating)
    {
        EquipPicture.Show(sprIcon, sprFrame, data, rating);
        EquipPicture.ShowEffect(sprIcon, sprFrame, Info);
        Show(labName, Info?.EquipName ?? data.Name);
        Show(labType, data.Type.Name);
        Show(labHeroLevel, Info == null ? "?" : $"{Info.HeroLevel}");
        Show(labEnchantLevel, Info == null ? "" : EquipPicture.IntensifyText(Info));
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Info = obj as EquipInfo;
        RefreshData();
    }

    public override void RefreshData() => SetItemIconData(Info);

    static void Show(Text? label, string text)
    {
        if (label)
            label.Value = text;
    }
}
