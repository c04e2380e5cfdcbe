/*
 * Passes a usable avatar to the dialog's selection, or tells how to unlock it.
 */
namespace GameUI;

public sealed class HeadIconItem : ProfileEntryItem
{
    protected override int SelectedID => Dialog.selectedIconID;

    protected override void Choose()
    {
        if (info.CanUse())
            Dialog.ChooseAvatar(info.Icon.ID);
        else
            TextTip.Show(info.UnlockTip());
    }
}
