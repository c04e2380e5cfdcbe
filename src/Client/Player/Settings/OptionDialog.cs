namespace GameUI;

/// <summary>Sound, effects, reminders and the ways to the account. The switches are components of their own.</summary>
public sealed class OptionDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Option, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/OptionDialog"]);

    public SceneObject goUserCenter;
    public SceneObject goFeedBack;

    public static void Show() => UI.Dialog.ShowUI<OptionDialog>(ThisInfo);

    public override void SetData()
    {
        goFeedBack.Active = Client.System.GetRewardCodeFunc() is { Unlocked: true };
        goUserCenter.Active = Client.System.GetUserCenterFunc() is { Unlocked: true };
    }

    public void ShowUserCenter() => Client.Login.OpenUserCenter();
    public void ShowFeedBack() => FeedbackDialog.Show();
    public void Logout() => PlayerInfoDialog.AskToLogOut();
}
