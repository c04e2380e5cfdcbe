namespace GameClient;

/// <summary>A time-limited privilege card: the month card, the extreme card or the stamina card.</summary>
public class SpecialCard(JObject json)
{
    /// <summary>When it ends, on the server's clock; 0 without the card.</summary>
    long deadLine = json["DeadLine"].OptLong(0);

    /// <summary>Receives the days left before and after. It is also raised when a new end time leaves them equal.</summary>
    public event Action<int, int>? OnChange;

    public int RemainDays => Math.Max(0, (int)MathF.Ceiling((deadLine - Client.System.NowTimeStamp) / (float)GameDay.Length));

    public void SetDeadLine(long deadLine)
    {
        if (deadLine == this.deadLine)
            return;
        var old = RemainDays;
        this.deadLine = deadLine;
        OnChange?.Invoke(old, RemainDays);
    }
}
