namespace GameUI;

/// <summary>A small cell with a piece and its level. A tap opens its tip.</summary>
public sealed class EquipSimplyItem : Component, IPointerClick
{
    public Image imgIcon;
    public Image imgFrame;
    public Text txtLevel;

    EquipInfo? info;

    public void SetData(EquipInfo? info)
    {
        if (info == null)
            return;
        this.info = info;
        EquipPicture.Show(imgIcon, imgFrame, info);
        txtLevel.Value = $"{info.HeroLevel}";
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            EquipInfoTipDialog.Show(info, null);
    }
}
