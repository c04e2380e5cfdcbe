/*
 * Fetches the stamps once in SetData and shows goEmpty when there are none. While the dialog is
 * enabled, Game_Hero_RefreshBuff leads through OnStampChanged to a refresh of the cells.
 */
namespace GameUI;

/// <summary>Lists the official stamps, of which the player can hold one at a time.</summary>
public sealed class OfficerStampDialog : DialogUI<OfficerStampDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_OfficerStamp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Official/OfficerStampDialog"]);

    public LoopListContent listContent;
    public SceneObject goEmpty;

    public static void Show() => UI.Dialog.ShowUI<OfficerStampDialog>(ThisInfo);

    public override void SetData()
    {
        var stamps = Client.Officer.GetStampList();
        goEmpty.Active = stamps.Count == 0;
        listContent.setData(stamps);
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnStampChanged, EventEnum.Game_Hero_RefreshBuff);

    void OnStampChanged(EventEnum type, object[] args) => RefreshData();

    /// <summary>
    /// Keeps the list that SetData handed over; a stamp added later needs SetData again.
    /// </summary>
    public void RefreshData() => listContent.RefreshItemData();
}
