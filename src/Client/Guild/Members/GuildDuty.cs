namespace GameClient;

/// <summary>A member's post. A higher number outranks a lower one.</summary>
public enum GuildDuty
{
    None = 0,
    Member = 1,
    Elder = 5,
    TempMaster = 9,
    Master = 10,
}
