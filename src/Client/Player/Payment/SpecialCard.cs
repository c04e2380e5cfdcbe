namespace GameClient;

/// <summary>A card with privileges for some days: of the month, the extreme one, the one for stamina.</summary>
public class SpecialCard(JObject json)
{
    /// <summary>When it ends, on the server's clock; 0 without the card.</summary>
    long deadLine = json["DeadLine"].OptLong(0);

    /// <summary>The days left before and after; also when a new end leaves them the same.</summary>
    public event Action<int, int>? OnChange;

    public int RemainDays => Math.Max(0, (int)MathF.Ceiling((deadLine - Client.System.NowTimeStamp) / 86400f));

    public void SetDeadLine(long deadLine)
    {
        if (deadLine == this.deadLine)
            return;
        var old = RemainDays;
        this.deadLine = deadLine;
        OnChange?.Invoke(old, RemainDays);
    }
}
