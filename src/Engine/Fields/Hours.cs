namespace Engine;

/// <summary>
/// The hours that pass over a field: moods that have the land of the first one and differ in sky and light. Each rests for a while and then passes
/// slowly into the next.
/// </summary>
sealed class Hours(Mood[] moods)
{
    /// <summary>The seconds of an hour, and how many of them it rests.</summary>
    const float Length = 48, Rest = 18;

    /// <summary>Whoever comes back meets another hour, at its beginning.</summary>
    double seconds = Math.Floor(Time.Now / Length) * Length;

    /// <summary>How many hours have begun before this one.</summary>
    public int Number => (int)(seconds / Length);
    float Since => (float)(seconds % Length);

    public Mood Now => moods[Number % moods.Length];
    public Mood Next => moods[(Number + 1) % moods.Length];

    /// <summary>How much of its rest is over, and then how far it has passed into the next one.</summary>
    public float Rested => Math.Min(Since / Rest, 1);
    public float Share => Math.Max(Since - Rest, 0) / (Length - Rest);

    public Daylight Light => Daylight.Between(Now.Light, Next.Light, Share);

    public void Pass() => seconds += Time.RealDelta;
}
