/*
 * Adds 1 to one common count for either of its two member events.
 */
namespace GameClient;

public sealed class GuildMemberEnterChecker() : CountingChecker(EventEnum.Guild_OnMemberAccept, EventEnum.Guild_OnMemberEnter)
{
    protected override string RequiredFunc => "Guild";
}
