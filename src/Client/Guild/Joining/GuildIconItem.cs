namespace GameUI;

public sealed class GuildIconItem : BaseLoopListItem
{
    public Image sprIcon;
    public SceneObject goSelectedTag;

    HeadIconInfo info;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = (HeadIconInfo)obj!;
        RefreshData();
    }

    public override void RefreshData()
    {
        sprIcon.Sprite = AtlasManager.GetSprite(info.Icon);
        goSelectedTag.Active = GuildIconDialog.instance && GuildIconDialog.instance.selectedIconID == info.Icon.ID;
    }

    public void Choose() => GuildIconDialog.instance!.ChooseAvatar(info.Icon.ID);
}
