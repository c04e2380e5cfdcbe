/*
 * Adds 1 to its stored count for each Guild_Create event.
 */
namespace GameClient;

public sealed class CreateGuildChecker() : CountingChecker(EventEnum.Guild_Create)
{
    protected override string RequiredFunc => "Guild";
}
