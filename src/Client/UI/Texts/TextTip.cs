namespace GameUI;

/// <summary>The toast that the whole game uses. A new text replaces the previous one.</summary>
public class TextTip : TipUI
{
    const float TotalTime = 2.5f;

    /// <summary>What stays free beside the longest texts, which are drawn smaller.</summary>
    const float Margin = 80;

    public const string ITEM_NAME = "UI/Tip/TextTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Text, [ITEM_NAME]);

    public Text labTipText;
    public LayoutSize textSize;
    public Group Group;
    float showTime = TotalTime;

    public static void Show(string tipText) => UI.Tip.ShowUI<TextTip>(ThisInfo, tip => tip.SetText(tipText));
    public static void Close() => UI.Tip.CloseUI<TextTip>(ThisInfo);

    public void SetText(string text)
    {
        labTipText.Value = text;
        textSize.PreferredWidth = Math.Min(labTipText.PreferredWidth, ((RectPlace)Place).Width - Margin);
        showTime = TotalTime;
        Group.Alpha = 1;
    }

    /// <summary>Fades during its last second, also while the game stands still.</summary>
    protected override void OnFrame()
    {
        if (showTime <= 0)
        {
            Object.Active = false;
            return;
        }
        showTime -= Time.RealDelta;
        Group.Alpha = Maths.Clamp01(showTime);
    }
}
