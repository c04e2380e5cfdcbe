namespace GameUI;

/// <summary>A cell of the <see cref="HeadIconDialog"/>. What the player can't use is grey.</summary>
public abstract class ProfileEntryItem : ListCell<ProfileEntry>, IPointerClick
{
    public Image sprIcon;
    public SceneObject goSelectedTag;
    public CommonRedPoint redPoint;

    protected static HeadIconDialog Dialog => HeadIconDialog.instance!;

    /// <summary>The picture that is chosen on this cell's tab.</summary>
    protected abstract int SelectedID { get; }

    public override void RefreshData()
    {
        sprIcon.Sprite = AtlasManager.GetSprite(info.Icon);
        PlaxoGrey.SetGreyMaterail(sprIcon, !info.CanUse());
        goSelectedTag.Active = info.Icon.ID == SelectedID;
        redPoint.SetData(info.Notify);
    }

    public void OnPointerClick(PointerEvent e)
    {
        Choose();
        info.Readed = true;
    }

    protected abstract void Choose();
}
