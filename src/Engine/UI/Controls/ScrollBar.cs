namespace Engine;

/// <summary>Shows and moves the position of a scroll view. It hides its handle when there is nothing to scroll.</summary>
public class ScrollBar : Slider
{
    float length = 1;
    bool vertical = true;

    /// <summary>The handle's length as a part of the bar.</summary>
    public float Length
    {
        get => length;
        set
        {
            value = Maths.Clamp01(value);
            if (length == value)
                return;
            length = value;
            Show();
        }
    }

    public bool Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            Show();
        }
    }

    private protected override bool IsVertical => vertical;

    private protected override void Show()
    {
        if (!Handle)
            return;
        Handle.Object.Active = length < 1;
        var from = Fraction * (1 - length);
        SetAnchors(Handle, from, from + length);
    }

    /// <summary>The pointer holds the middle of the handle.</summary>
    private protected override void MoveTo(float fraction)
    {
        if (length < 1)
            base.MoveTo((fraction - length / 2) / (1 - length));
    }
}
