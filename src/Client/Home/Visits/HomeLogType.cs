/*
 * Numbers the kinds of home log entries, from Pass at 0 to Watering at 3.
 */
namespace GameClient;

public enum HomeLogType
{
    Unknown = -1,
    Pass,
    Sweep,
    ChestSpeed,
    Watering,
}
