namespace GameUI;

/// <summary>Makes a panel with rules higher while their text is long.</summary>
public class RuleLayoutConstraint : Component
{
    public Text txtLength;
    public RectPlace Background, Content, View;
    public float bigerrFactor = 1.2f;

    /// <summary>Texts with more characters than this enlarge the panel.</summary>
    public int callBigSizeValue = 250;

    bool sizeChanged;

    /// <summary>Call this after the text has changed.</summary>
    public void FizeSize()
    {
        var length = txtLength.Value.Length;
        if (sizeChanged ? length >= callBigSizeValue : length <= callBigSizeValue)
            return;
        sizeChanged = !sizeChanged;
        var factor = sizeChanged ? bigerrFactor : 1 / bigerrFactor;
        foreach (var part in (ReadOnlySpan<RectPlace>)[Background, Content, View])
            part.SizeOffset = new(part.SizeOffset.X, part.SizeOffset.Y * factor);
    }
}
