/*
 * Adds 1 when the fight was won and the current conquest is marked as last; a loss, an earlier
 * stage or no conquest adds 0.
 */
namespace GameClient;

/// <summary>Counts the wins on the last stage.</summary>
public sealed class ConquestFinishChecker() : CountingChecker(EventEnum.Game_Conquest_End)
{
    protected override string RequiredFunc => "Conquest";

    protected override int Amount(EventEnum eventType, object[] args) => args is [true, ..] && Client.Conquest.GetConquest() is { IsLast: true } ? 1 : 0;
}
