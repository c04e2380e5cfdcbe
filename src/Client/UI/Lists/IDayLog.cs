namespace GameClient;

/// <summary>An entry of a log that is shown day by day.</summary>
public interface IDayLog
{
    long Time { get; }

    /// <param name="color">Six hex digits for names and numbers: "&lt;color=#1E7A73&gt;阿福&lt;/color&gt;".</param>
    string GetDescription(string color);
}
