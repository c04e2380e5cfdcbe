namespace GameUI;

/// <summary>Scrolls a text that is wider than its area in an endless loop. The text must not wrap.</summary>
public class TextLoopPlay : Component
{
    public RectPlace rectParent;

    /// <summary>Seconds to wait before scrolling starts.</summary>
    public float startDelay = 1;

    /// <summary>Pixels per second.</summary>
    public float speed = 125;

    /// <summary>The number of blanks between the text and its repetition.</summary>
    public int blankNums = 16;

    /// <summary>Long and large texts run faster.</summary>
    public bool isAutoSpeed;

    Text text;
    string blankStr = "", doubled = "";
    float posX, timer, period;
    bool isStartPos;

    public bool IsNeedLoop => text.PreferredWidth > rectParent.Width;

    protected override void OnCreated()
    {
        text = Object.Get<Text>()!;
        blankStr = new(' ', Math.Max(0, blankNums));
        if (isAutoSpeed)
            speed = text.Value.Length * text.Size;
    }

    protected override void OnEnabled() => Rest();

    /// <summary>Returns to the start. Call it after setting a new text.</summary>
    public void Reset()
    {
        Rest();
        text.Rect.AnchoredPosition = Vector2.Zero;
    }

    void Rest()
    {
        isStartPos = true;
        timer = posX = 0;
    }

    protected override void OnFrame()
    {
        if (!IsNeedLoop)
            return;
        if (isStartPos)
        {
            timer += Time.Delta;
            if (timer <= startDelay)
                return;
            isStartPos = false;
            timer = 0;
        }
        posX -= Time.Delta * speed;
        if (text.Value != doubled && posX < rectParent.Width - text.PreferredWidth)
            Double();
        if (text.Value == doubled && posX < -period)
            posX += period;
    }

    /// <summary>Appends one copy of the text, so that the scrolling can wrap around without a jump.</summary>
    void Double()
    {
        var width = text.PreferredWidth;
        text.Value = doubled = text.Value + blankStr + text.Value;
        period = text.PreferredWidth - width;
    }

    protected override void OnLateFrame()
    {
        if (IsNeedLoop)
            text.Rect.AnchoredPosition = new(posX, 0);
    }
}
