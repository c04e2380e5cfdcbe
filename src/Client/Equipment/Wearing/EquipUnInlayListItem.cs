namespace GameUI;

/// <summary>A piece in <see cref="EquipUnInlayListDialog"/>, with its check box.</summary>
public sealed class EquipUnInlayListItem : Component, IUpToDate
{
    public Toggle toggle;
    public ShowEqupInfo equipIcon;
    public Text txtLevel;
    public CommonEquipGems equipGems;

    EquipInfo? info;
    HeroInfo? wearer;

    /// <summary>Null hides the row.</summary>
    public void SetInfo(EquipInfo? info)
    {
        this.info = info;
        Object.Active = info != null;
        toggle.SetQuietly(false);
        if (info == null)
            return;
        wearer = info.Hero;
        equipIcon.SetData(info);
        txtLevel.Value = $"{info.HeroLevel}";
        equipGems.SetInfo(info);
    }

    /// <summary>A tap on the piece leads to where it can be taken off alone.</summary>
    void IUpToDate.ShowChanges()
    {
        if (info == null || info.Hero == wearer)
            return;
        Toggle(false);
        SetInfo(null);
    }

    public void Toggle(bool isOn)
    {
        if (info == null)
            return;
        if (isOn)
            EquipUnInlayListDialog.instance!.Select(info);
        else
            EquipUnInlayListDialog.instance!.UnSelect(info);
        toggle.SetQuietly(isOn);
    }
}
