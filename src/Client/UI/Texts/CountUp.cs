namespace GameUI;

/// <summary>Counts a number on a label up or down to its new value.</summary>
public sealed class CountUp : Component
{
    long from, to, shown;
    float passed = 1;

    public Text Label { get; set; }
    public float Duration { get; set; } = .4f;

    /// <summary>Formats the number; the default adds thousands separators.</summary>
    public Func<long, string> Write { get; set; } = static value => value.ToString("#,0");

    public long Value
    {
        get => to;
        set => (from, to, passed) = (shown, value, 0);
    }

    /// <summary>Shows a value without counting.</summary>
    public void Set(long value)
    {
        from = value;
        to = value;
        passed = 1;
        Show(value);
    }

    protected override void OnFrame()
    {
        if (passed >= 1)
            return;
        passed = Math.Min(1, passed + Time.RealDelta / Duration);
        Show(passed >= 1 ? to : from + (long)((to - from) * (double)(passed * (2 - passed))));
    }

    void Show(long value)
    {
        shown = value;
        Label.Value = Write(value);
    }
}
