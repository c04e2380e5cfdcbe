namespace GameUI;

/// <summary>Lets a text that is wider than its area run through it, again and again. It must not wrap.</summary>
public class TextLoopPlay : Component
{
    public RectPlace rectParent;

    /// <summary>Seconds that the text rests first.</summary>
    public float startDelay = 1;

    /// <summary>Pixels a second.</summary>
    public float speed = 125;

    /// <summary>Between the end of the text and its beginning.</summary>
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

    /// <summary>Begins again, with a new text.</summary>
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

    /// <summary>Puts the text's beginning behind its end, to go on from there as if it were the first one.</summary>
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
