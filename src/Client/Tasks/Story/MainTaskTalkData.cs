/*
 * Copies one talk row into read-only fields; its ID column names the speaker, and a null there is
 * turned into NoTalker by TaskTalkManager.LineOf.
 */
namespace GameClient;

/// <summary>One line of a story talk.</summary>
public class MainTaskTalkData(SqliteDataReader reader)
{
    public readonly string TaskID = reader.GetValue<string>("TaskID");
    public readonly int? TalkerID = reader.GetNullable<int>("ID");
    public readonly string Content = reader.GetValue<string>("Msg");
    public readonly bool IsLeft = reader.GetValue<bool>("IsLeft");
    public readonly string? AudioName = reader.GetNullableString("AudioName");
}
