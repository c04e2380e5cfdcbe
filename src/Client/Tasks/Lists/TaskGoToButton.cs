namespace GameUI;

/// <summary>
/// Leads to where a task is done: a screen of the <see cref="GoToTable"/>, or a web address for the view name "url". The button is grey
/// while that screen is locked; a tap then tells what opens it.
/// </summary>
public sealed class TaskGoToButton : Component, IPointerClick
{
    public Text? txtBtn;
    public string strGotoViewName = "";
    public string strGotoViewArgs = "";

    TaskChecker? checker;

    public void SetData(string? strName, string? strArgs, string? strBtnText)
    {
        strGotoViewName = strName ?? "";
        strGotoViewArgs = strArgs ?? "";
        if (!txtBtn)
            return;
        txtBtn.Value = string.IsNullOrEmpty(strBtnText) ? "前往" : strBtnText;
        var isLocked = GoToTable.LockOf(strGotoViewName, strGotoViewArgs) != null;
        foreach (var part in Object.GetAllBelow<Widget>(hidden: true))
            PlaxoGrey.SetGreyMaterail(part, isLocked);
    }

    public void SetChecker(TaskChecker? checker) => this.checker = checker;

    public void OnPointerClick(PointerEvent e) => GoTo();

    public void GoTo()
    {
        if (!Active || strGotoViewName == "")
            return;
        if (strGotoViewName == "url")
            OpenAddress();
        else if (FightGate.Pass(FightStep.GoElsewhere) && !GoToTable.Open(strGotoViewName, strGotoViewArgs, checker))
            Log.Error("NotFindTypeOf " + strGotoViewName);
    }

    void OpenAddress()
    {
        if (Client.Config.IsTVMode)
            QRCodeDialog.Show(strGotoViewArgs);
        else
            App.OpenAddress(strGotoViewArgs);
    }
}
