namespace Engine;

/// <summary>
/// The hours that pass over a field: moods that have the land of the first one and differ in sky and light. Each rests for a while and then passes
/// slowly into the next.
/// </summary>
/// <param name="isLed">Whether a fight tells how much of the day is over, which begins with the first hour.</param>
sealed class Hours(Mood[] moods, bool isLed)
{
    /// <summary>The seconds of an hour, and how many of them it rests.</summary>
    const float Length = 48, Rest = 18;

    /// <summary>How many times faster they pass on to the one that a fight has reached.</summary>
    const float Haste = 8;

    /// <summary>Whoever comes back to hours that pass by themselves meets another one, at its beginning.</summary>
    double seconds = isLed ? 0 : Math.Floor(Time.Now / Length) * Length;

    /// <summary>How many hours have begun before this one.</summary>
    public int Number => (int)(seconds / Length);
    float Since => (float)(seconds % Length);

    public Mood Now => moods[Number % moods.Length];
    public Mood Next => moods[(Number + 1) % moods.Length];

    /// <summary>How much of its rest is over, and then how far it has passed into the next one.</summary>
    public float Rested => Math.Min(Since / Rest, 1);
    public float Share => Math.Max(Since - Rest, 0) / (Length - Rest);

    public Daylight Light => Daylight.Between(Now.Light, Next.Light, Share);

    /// <param name="day">How much of the day is over, from 0 at the first hour to 1 at the last one, or nothing if they follow one another by themselves.</param>
    public void Pass(float? day)
    {
        if (day is not { } share)
        {
            seconds += Time.RealDelta;
            return;
        }
        var wanted = MathF.Round(share * (moods.Length - 1)) * Length + Rest;
        seconds = Math.Max(seconds, Math.Min(seconds + Time.RealDelta * Haste, wanted));
    }
}
