namespace Engine;

/// <summary>Shows a value in a range; with a visible handle the player can move it.</summary>
public class Slider : Control, IPointerDown, IDrag
{
    float min, max = 1, value;
    bool wholeNumbers;
    Image? bar;
    RectPlace? handle;

    public float Min { get => min; set => SetRange(value, max); }
    public float Max { get => max; set => SetRange(min, value); }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Value = this.value;
        }
    }

    /// <summary>Clamped to the range; NaN is ignored.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (SetQuietly(value))
                Changed.Raise(this.value);
        }
    }

    /// <summary>
    /// The coloured part. Filled images are filled up to the value, others stretched; its parent's rectangle is the full length.
    /// </summary>
    public Image? Bar { get => bar; set { bar = value; Show(); } }
    public RectPlace? Handle { get => handle; set { handle = value; Show(); } }
    public Event<float> Changed { get; } = new();

    /// <summary>Where the value lies in the range, 0 to 1.</summary>
    public float Fraction => max > min ? (value - min) / (max - min) : 0;

    /// <summary>Sets the value without calling handlers and returns whether it changed.</summary>
    public bool SetQuietly(float value)
    {
        if (float.IsNaN(value))
            return false;
        value = Math.Max(Math.Min(value, max), min);
        if (wholeNumbers)
            value = MathF.Round(value);
        if (value == this.value)
            return false;
        this.value = value;
        Show();
        return true;
    }

    bool IPointerHandler.Takes(PointerEvent e) => handle && handle.Object.Active;

    public virtual void OnPointerDown(PointerEvent e) => Follow(e);
    public virtual void OnDrag(PointerEvent e) => Follow(e);

    private protected virtual bool IsVertical => false;

    private protected virtual void Show()
    {
        var part = Fraction;
        if (bar)
        {
            if (bar.Mode == ImageMode.Filled)
                Fill(bar, part);
            else
                Stretch(bar, part);
        }
        if (handle)
            SetAnchors(handle, part, part);
    }

    /// <summary>Sets the anchors along the slider.</summary>
    private protected void SetAnchors(RectPlace rect, float from, float to)
    {
        rect.AnchorMin = IsVertical ? new Vector2(rect.AnchorMin.X, from) : new Vector2(from, rect.AnchorMin.Y);
        rect.AnchorMax = IsVertical ? new Vector2(rect.AnchorMax.X, to) : new Vector2(to, rect.AnchorMax.Y);
    }

    /// <summary>A template may hand the image over before it sets its mode, and so have stretched it to nothing.</summary>
    void Fill(Image bar, float part)
    {
        if (!bar.Active)
            Stretch(bar, 1);
        bar.FillAmount = part;
    }

    /// <summary>Keeps the round ends intact: the bar is never shorter than its sprite's margins, and is hidden at 0.</summary>
    void Stretch(Image bar, float part)
    {
        bar.Active = part > 0;
        if (part > 0 && bar.Sprite && Track(bar.Rect) is { Width: > 0 } track)
            part = Math.Min(Math.Max(part, (bar.Sprite.Left + bar.Sprite.Right - bar.Rect.SizeOffset.X) / track.Width), 1);
        SetAnchors(bar.Rect, 0, part);
    }

    private protected RectPlace Track(RectPlace part) => part.Parent is RectPlace parent ? parent : (RectPlace)Place;

    void Follow(PointerEvent e)
    {
        if (!CanUse || !handle)
            return;
        var track = Track(handle);
        if (!Pointers.TryFind(track, e.Position, e.PressCamera, out var point))
            return;
        var area = track.Area;
        MoveTo(IsVertical ? (point.Y - area.Y) / area.Height : (point.X - area.X) / area.Width);
    }

    private protected virtual void MoveTo(float fraction) => Value = min + (max - min) * fraction;

    void SetRange(float from, float to)
    {
        (min, max) = (from, to);
        var inside = Math.Max(Math.Min(value, max), min);
        if (inside != value)
            Value = inside;
        else
            Show();
    }
}
