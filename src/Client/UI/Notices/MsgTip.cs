namespace GameUI;

/// <summary>A column of short texts: each new one pushes the older ones up.</summary>
public class MsgTip : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Msg, ["UI/Tip/MsgTip"]);

    /// <summary>The texts that wait for a free row, oldest first.</summary>
    public static List<string> ShowMsgTipList { get; } = [];

    public MsgTipItem[] tips = [];
    int nowIndex;

    public static void Show(string tipText)
    {
        ShowMsgTipList.Add(tipText);
        UI.Tip.ShowUI<MsgTip>(ThisInfo);
    }

    public static void Close() => UI.Tip.CloseUI<MsgTip>(ThisInfo);

    public override void ResetData() => ShowMsgTipList.Clear();

    public override void SetData()
    {
        if (ShowMsgTipList.Count == 0)
        {
            if (nowIndex == 0)
                Object.Active = false;
            return;
        }
        if (nowIndex == tips.Length)
            return;
        foreach (var tip in tips)
            if (tip.Object.Active)
                tip.MoveUp();
        var free = Array.Find(tips, tip => !tip.Object.Active)!;
        nowIndex++;
        free.SetData(ShowMsgTipList[0], () =>
        {
            nowIndex--;
            SetData();
        });
        ShowMsgTipList.RemoveAt(0);
    }
}
