namespace Engine;

/// <summary>
/// A calendar clock for tests and the tour. It starts at a fixed moment, moves with the frames of the game and can jump ahead.
/// </summary>
public sealed class FrameClock(DateTimeOffset start) : TimeProvider
{
    static readonly TimeZoneInfo china = TimeZoneInfo.CreateCustomTimeZone("UTC+8", TimeSpan.FromHours(8), null, null);

    long skippedTicks;

    /// <summary>Starts on a Wednesday at ten in the morning, far from the end of the day, the week and the month.</summary>
    public FrameClock() : this(new(2026, 3, 11, 10, 0, 0, china.BaseUtcOffset)) { }

    public override TimeZoneInfo LocalTimeZone => china;

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(Time.RealNow).AddTicks(Interlocked.Read(ref skippedTicks));

    /// <summary>Lets this much time pass between two frames.</summary>
    public void Skip(TimeSpan time) => Interlocked.Add(ref skippedTicks, time.Ticks);
}
