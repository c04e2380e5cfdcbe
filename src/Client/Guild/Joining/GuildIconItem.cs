/*
 * Draws one icon of GuildIconDialog's list and marks it when the dialog has its ID selected;
 * Choose passes the ID to the dialog, which redraws the rows.
 */
namespace GameUI;

public sealed class GuildIconItem : ListCell<HeadIconInfo>
{
    public Image sprIcon;
    public SceneObject goSelectedTag;

    public override void RefreshData()
    {
        sprIcon.Sprite = AtlasManager.GetSprite(info.Icon);
        goSelectedTag.Active = GuildIconDialog.instance && GuildIconDialog.instance.selectedIconID == info.Icon.ID;
    }

    public void Choose() => GuildIconDialog.instance!.ChooseAvatar(info.Icon.ID);
}
