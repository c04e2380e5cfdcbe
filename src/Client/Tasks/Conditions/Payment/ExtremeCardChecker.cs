/*
 * Supplies the player's extreme card to CardChecker, which reads its remaining days.
 */
namespace GameClient;

public sealed class ExtremeCardChecker() : CardChecker(EventEnum.Player_GetExtremeCard)
{
    protected override SpecialCard Card => Client.Me.ExtremeCard;
}
