namespace GameClient;

/// <summary>An entry of a list that is ordered by time, oldest first.</summary>
public interface ITimed
{
    /// <summary>In server seconds.</summary>
    long Time { get; }
}
