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

    NoticeTipData? data;

    public static void Show(NoticeTipData data) => UI.Tip.ShowUI<NoticeTip>(ThisInfo, _ => TipDatas.Add(data));

    /// <summary>
    /// Closes the shown notice without an answer, unless it needs one. Queued notices appear with the next call of <see cref="Show"/>.
    /// </summary>
    public static void Close()
    {
        if (UI.Tip.GetBaseUI<NoticeTip>(ThisInfo.Type) is var shown && shown && shown.State == StateEnum.Show)
        {
            if (shown.data is { NeedsAnswer: true } && TipDatas.Contains(shown.data))
                return;
            TipDatas.Remove(shown.data!);
        }
        UI.Tip.CloseUI<NoticeTip>(ThisInfo);
    }

    public virtual void DoClose() => Close();

    public override void OnShow<T>(List<BaseItem> items, Action<T>? onDone)
    {
        base.OnShow(items, onDone);
        if (TipDatas.Count > 0)
            SetData(TipDatas[0]);
    }

    public void SetData(NoticeTipData? data)
    {
        this.data = data;
        if (data is null)
        {
            DoClose();
            return;
        }
        // No-break spaces keep numbers and their units on one line.
        labText.Value = data.Content.Replace(' ', '\u00A0');
        labOK.Value = data.OkText;
        labNO.Value = data.NoText;
        if (data.ButtonCount is not (1 or 2))
            return;
        butNO.Active = data.ButtonCount == 2;
        var place = butOK.Place.LocalPosition;
        butOK.Place.LocalPosition = place with { X = data.ButtonCount == 2 ? -butNO.Place.LocalPosition.X : 0 };
        if (butOK.Get<FocusItem>() is var ok && ok && butNO.Get<FocusItem>() is var no && no)
            (ok.ForceFirstFocus, no.ForceFirstFocus) = (!data.IsFocusNo, data.IsFocusNo);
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
        if (TipDatas.Count == 0)
            DoClose();
        else if (State == StateEnum.Show)
            SetData(TipDatas[0]);
        else
            UI.Tip.ShowUI<NoticeTip>(Info); // The answer has closed this notice, but others are queued.
    }

    public override void ResetData()
    {
        base.ResetData();
        TipDatas.Clear();
    }
}
