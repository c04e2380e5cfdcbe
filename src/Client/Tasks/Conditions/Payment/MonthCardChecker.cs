/*
 * Supplies the player's month card to CardChecker, which reads its remaining days.
 */
namespace GameClient;

public sealed class MonthCardChecker() : CardChecker(EventEnum.Player_GetMonthCard)
{
    protected override SpecialCard Card => Client.Me.MonthCard;
}
