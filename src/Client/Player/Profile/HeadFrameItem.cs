namespace GameUI;

public sealed class HeadFrameItem : ProfileEntryItem
{
    protected override int SelectedID => Dialog.selectedFrameID;

    protected override void Choose()
    {
        if (info.CanUse())
            Dialog.ChooseFrame(info.Icon.ID);
        else
            TextTip.Show(info.UnlockTip());
    }
}
