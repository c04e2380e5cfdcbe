using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// The one modal question or message, above all menus. While one waits for its answer, others queue behind it.
/// </summary>
public class NoticeTip : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Notice, [UIItemName.TIP_NOCLICKBG, "UI/Tip/NoticeTip"]);

    /// <summary>The queue of notices. The first one is on the screen.</summary>
    public static List<NoticeTipData> TipDatas { get; } = [];

    public Text labText;
    public Text labOK;
    public Text labNO;
    public SceneObject butOK;
    public SceneObject butNO;

    static readonly NoticeTipData quitQuestion = new("是否确认退出游戏？", 2, "退出", App.Quit) { IsFocusNo = true };

    NoticeTipData? data;

    /// <summary>Shows a message with one button.</summary>
    public static void Tell(string message, string ok = "确定", Action? onOk = null) => Show(new(message, 1, ok, onOk));

    /// <summary>Shows a question that the player can also decline. A remote control starts on yes.</summary>
    public static void Ask(string question, Action? onYes, Action? onNo = null) => Show(new(question, onYes, onNo) { IsHarmless = true });
    public static void Ask(string question, string yes, Action? onYes) => Show(new(question, 2, yes, onYes) { IsHarmless = true });
    public static void Ask(string question, string yes, string no, Action? onYes, Action? onNo) =>
        Show(new(question, 2, yes, no, onYes, onNo) { IsHarmless = true });

    /// <summary>Asks before something is paid, lost or left, so that a second OK does not agree by mistake.</summary>
    public static void Warn(string question, Action? onYes, Action? onNo = null) => Show(new(question, onYes, onNo) { IsFocusNo = true });
    public static void Warn(string question, string yes, Action? onYes) => Show(new(question, 2, yes, onYes) { IsFocusNo = true });
    public static void Warn(string question, string yes, string no, Action? onYes, Action? onNo) =>
        Show(new(question, 2, yes, no, onYes, onNo) { IsFocusNo = true });

    /// <summary>Asks whether to quit the game, unless the question is still open.</summary>
    public static void AskToQuit()
    {
        if (!TipDatas.Contains(quitQuestion))
            Show(quitQuestion);
    }

    public static void Show(NoticeTipData data) => Show(data, ThisInfo);

    protected static void Show(NoticeTipData data, BaseUIInfo screen)
    {
        data.Screen = screen;
        TipDatas.Add(data);
        ShowFirst();
    }

    static void ShowFirst() => UI.Tip.ShowUI<NoticeTip>(TipDatas[0].Screen);

    /// <summary>
    /// Closes the shown notice without an answer, unless it needs one. One that needs an answer takes its place; others that are queued
    /// appear with the next one that is shown.
    /// </summary>
    public static void Close() => Close(ThisInfo);

    protected static void Close(BaseUIInfo screen)
    {
        if (UI.Tip.GetBaseUI<NoticeTip>(screen.Type) is { } shown && shown.State == StateEnum.Show)
        {
            if (shown.data is { NeedsAnswer: true } && TipDatas.Contains(shown.data))
                return;
            TipDatas.Remove(shown.data!);
            shown.data = null;
        }
        UI.Tip.CloseUI<NoticeTip>(screen);
        if (TipDatas.Find(static waiting => waiting.NeedsAnswer) is not { } urgent)
            return;
        TipDatas.Remove(urgent);
        TipDatas.Insert(0, urgent);
        ShowFirst();
    }

    public virtual void DoClose() => Close(Info);

    public override void OnShow<T>(List<BaseItem> items, Action<T>? onDone)
    {
        base.OnShow(items, onDone);
        if (TipDatas.Count > 0)
            SetData(TipDatas[0]);
    }

    public void SetData(NoticeTipData? data)
    {
        var isNew = this.data != data;
        this.data = data;
        if (data is null)
        {
            DoClose();
            return;
        }
        if (isNew)
            Greetings.GuardPresses(); // The second click of a double click must not answer what it has not seen.
        // No-break spaces keep numbers and their units on one line.
        labText.Value = data.Content.Replace(' ', '\u00A0');
        labOK.Value = data.OkText;
        labNO.Value = data.NoText;
        if (data.ButtonCount is not (1 or 2))
            return;
        butNO.Active = data.ButtonCount == 2;
        if (butNO.Active && FocusManager.Ins.CurrentFocusItem is var pressed && pressed)
            pressed.AsksFirst = true;
        butOK.GetOrAdd<FocusCancelItem>().Active = data.IsBackOk;
        butNO.GetOrAdd<FocusCancelItem>().Active = !data.IsBackOk;
        var place = butOK.Place.LocalPosition;
        butOK.Place.LocalPosition = place with { X = data.ButtonCount == 2 ? -butNO.Place.LocalPosition.X : 0 };
        if (isNew && butOK.Get<FocusItem>() is { } ok && butNO.Get<FocusItem>() is { } no)
        {
            (ok.ForceFirstFocus, no.ForceFirstFocus) = (!data.StartsOnNo, data.StartsOnNo);
            if (FocusManager.Ins.CurrentFocusItem is var last && (last == ok || last == no))
                FocusManager.Ins.Focus(null); // The last question may have had it elsewhere.
            FocusManager.Ins.UpdateList();
        }
    }

    public void OkButton() => Answer(data?.OkAction);

    public void NoButton() => Answer(data?.NoAction);

    void Answer(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        finally
        {
            CloseNotice();
        }
    }

    void CloseNotice()
    {
        TipDatas.Remove(data!);
        if (TipDatas is [var next, ..] && next.Screen == Info && State == StateEnum.Show)
        {
            SetData(next);
            return;
        }
        if (State == StateEnum.Show)
            DoClose();
        if (TipDatas.Count > 0)
            ShowFirst();
    }

    public override void ResetData()
    {
        base.ResetData();
        TipDatas.Clear();
    }
}
