namespace GameUI;

/// <summary>A question or a message for <see cref="NoticeTip"/>.</summary>
public class NoticeTipData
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
}
