/*
 * Tells whether a guild admits players at once, after approval or not at all.
 */
namespace GameClient;

public enum GuildJoinPolicy
{
    EveryOne,
    NeedAccept,
    RefuceAll,
}
