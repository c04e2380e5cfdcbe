namespace GameUI;

/// <summary>The main menu's entry to <see cref="QuestionHelperDialog"/>.</summary>
public sealed class HelperName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Helper.GetFunc();
    public override NotifyMark? GetNotifyMark() => null;

    public void Show()
    {
        if (FuncLock.Pass(GetSystemFunc(), isSilent: true))
            QuestionHelperDialog.Show();
    }
}
