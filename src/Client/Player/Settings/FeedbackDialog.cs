namespace GameUI;

/// <summary>Tells the player what the customer service needs to know, and leads there.</summary>
public sealed class FeedbackDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Feedback, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/FeedbackDialog"]);

    public Text txtPlayerID;

    public static void Show() => UI.Dialog.ShowUI<FeedbackDialog>(ThisInfo);

    public override void SetData() => txtPlayerID.Value = $"侠士编号：{Client.Me.PlayerID}";

    public void FeedBackButton() => PlayerInfoDialog.OpenCustomerService();
}
