namespace Engine;

/// <summary>
/// A place that changes in even steps of game time. Between two of them it is seen on the way from one to the other, and before the next it is where it really
/// is again.
/// </summary>
public sealed class SteppedPlace(Place place)
{
    /// <summary>A farther step is a leap, which nobody sees on its way.</summary>
    const float Leap = 1;

    static readonly List<SteppedPlace> all = [];

    /// <summary>Nothing until the first step, before which it may still be put anywhere.</summary>
    Vector3? before;
    Vector3 real, seen;
    bool isUnderWay;

    /// <summary>Shows the place so until <see cref="Leave"/>.</summary>
    public void Join()
    {
        before = null;
        all.Add(this);
    }

    public void Leave()
    {
        TakeBack();
        all.Remove(this);
    }

    internal static void TakeAllBack()
    {
        foreach (var one in all)
            one.TakeBack();
    }

    internal static void NoteAll()
    {
        foreach (var one in all)
            one.before = one.Local;
    }

    /// <param name="share">The part of a step that has passed since the last one.</param>
    internal static void ShowAll(float share)
    {
        foreach (var one in all)
            one.Show(share);
    }

    internal static void Reset() => all.Clear();

    Vector3 Local { get => place.LocalPosition; set => place.LocalPosition = value; }

    void TakeBack()
    {
        if (isUnderWay && Local == seen) // Other code may have moved it since.
            Local = real;
        isUnderWay = false;
    }

    void Show(float share)
    {
        real = Local;
        isUnderWay = before is { } last && last != real && (real - last).LengthSquared < Leap * Leap;
        if (!isUnderWay)
            return;
        Local = Maths.Blend(before!.Value, real, share);
        seen = Local;
    }
}
