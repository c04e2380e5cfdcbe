using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>A question or a message for <see cref="NoticeTip"/>.</summary>
public partial class NoticeTipData
{
    public string Content = "";

    /// <summary>1 for a message with OK only, 2 for a question.</summary>
    public int ButtonCount = 2;
    public string OkText = "确定";
    public string NoText = "取消";
    public Action? OkAction;
    public Action? NoAction;

    /// <summary>A remote control starts on the second button.</summary>
    public bool IsFocusNo;

    /// <summary>A remote control starts on the first button, whatever the words say.</summary>
    internal bool IsHarmless;

    /// <summary>
    /// Where a remote control really starts: a question about something that costs or is lost is never answered by pressing OK twice. The
    /// questions of scripts are judged by their words.
    /// </summary>
    internal bool StartsOnNo => ButtonCount == 2 && (IsFocusNo || !IsHarmless && IsCostly);

    bool IsCostly => Cost().IsMatch(Content) || Cost().IsMatch(OkText) || OkText != "否" && Loss().IsMatch(Content);

    /// <summary>
    /// The back key presses the first button: it closes a mere message, and where the second button gives something up, it doesn't agree.
    /// </summary>
    public bool IsBackOk { get => field || ButtonCount == 1 || OkText == "否"; set; }

    /// <summary>Only the player closes it, because something waits for the answer.</summary>
    public bool NeedsAnswer;

    /// <summary>The screen that shows it when its turn comes.</summary>
    internal BaseUIInfo Screen { get; set; }

    public NoticeTipData() { }

    public NoticeTipData(string content, Action? okAction, Action? noAction = null) =>
        (Content, OkAction, NoAction) = (content, okAction, noAction);

    public NoticeTipData(string content, int buttonCount, string okText, Action? okAction) : this(content, okAction) =>
        (ButtonCount, OkText) = (buttonCount, okText);

    public NoticeTipData(string content, int buttonCount, string okText, string noText, Action? okAction, Action? noAction)
        : this(content, buttonCount, okText, okAction) => (NoText, NoAction) = (noText, noAction);

    [GeneratedRegex("花费|消耗|支付|购买|充值|付款")]
    private static partial Regex Cost();

    [GeneratedRegex("(是否|确认|确定)(退出|解散|离开|放弃|丢弃|删除|认输|注销|拒绝|重置|结束|创建|兑换|出售|熔炼)"
        + "|将(丢弃|丢失|消失|溢出|分解)|包含高品质|替换原有|使用本源精魄|请离|转让")]
    private static partial Regex Loss();
}
