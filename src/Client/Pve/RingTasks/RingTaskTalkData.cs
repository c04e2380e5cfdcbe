/*
 * Holds one database row of talk, read by the field initialisers, which RingTaskTalkManager picks
 * by its position.
 */
namespace GameClient;

/// <summary>A line of a ring task's talk.</summary>
public class RingTaskTalkData(SqliteDataReader reader)
{
    public readonly string TaskID = reader.GetValue<string>("TaskID");
    public readonly int? TalkerID = reader.GetValue<int>("TalkerID");
    public readonly string Msg = reader.GetValue<string>("Msg");
    public readonly bool IsLeft = reader.GetValue<bool>("IsLeft");
}
