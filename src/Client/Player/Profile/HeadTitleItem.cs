namespace GameUI;

/// <summary>A title can be chosen before the player has it, to read its bonus and how to get it.</summary>
public sealed class HeadTitleItem : ProfileEntryItem
{
    protected override int SelectedID => Dialog.selectedTitleID;

    protected override void Choose() => Dialog.ChooseTitle((PlayerHeadTitleInfo)info);
}
