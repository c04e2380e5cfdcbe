namespace GameClient;

/// <summary>An entry of a log that is shown day by day.</summary>
public interface IDayLog
{
    long Time { get; }

    /// <param name="color">Six hex digits for names and numbers.</param>
    string GetDescription(string color);
}
