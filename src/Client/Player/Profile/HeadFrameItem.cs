/*
 * Shows the player's worn avatar inside a frame entry, and on choice passes a usable frame to the
 * dialog or tells how to unlock it.
 */
namespace GameUI;

/// <summary>A frame around the player's own portrait.</summary>
public sealed class HeadFrameItem : ProfileEntryItem
{
    public Image imgAvatar;

    protected override int SelectedID => Dialog.selectedFrameID;

    public override void RefreshData()
    {
        base.RefreshData();
        if (Client.Me.Avatar is { } avatar)
            imgAvatar.Sprite = AtlasManager.GetSprite(avatar.Content);
    }

    protected override void Choose()
    {
        if (info.CanUse())
            Dialog.ChooseFrame(info.Icon.ID);
        else
            TextTip.Show(info.UnlockTip());
    }
}
