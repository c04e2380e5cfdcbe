/*
 * Adds 1 to its stored count for each Guild_OnMemberKickout event.
 */
namespace GameClient;

public sealed class GuildMemberKickoutChecker() : CountingChecker(EventEnum.Guild_OnMemberKickout)
{
    protected override string RequiredFunc => "Guild";
}
