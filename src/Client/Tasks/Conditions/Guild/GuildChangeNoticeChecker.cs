/*
 * Adds 1 for each Guild_ChangeNotice event, whatever the notice says.
 */
namespace GameClient;

public sealed class GuildChangeNoticeChecker() : CountingChecker(EventEnum.Guild_ChangeNotice)
{
    protected override string RequiredFunc => "Guild";
}
