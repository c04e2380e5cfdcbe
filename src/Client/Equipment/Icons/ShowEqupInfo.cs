namespace GameUI;

/// <summary>The icon of a piece in a row or on a card. A tap opens its tip.</summary>
public sealed class ShowEqupInfo : Component, IPointerClick
{
    public Image sprIcon;
    public Image sprFrame;

    EquipInfo? mEquipInfo;

    public void SetData(EquipInfo info)
    {
        mEquipInfo = info;
        EquipPicture.Show(sprIcon, sprFrame, info);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (mEquipInfo != null)
            EquipInfoTipDialog.Show(mEquipInfo, null);
    }
}
