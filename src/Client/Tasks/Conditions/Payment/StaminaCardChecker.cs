/*
 * Supplies the player's stamina card to CardChecker, which reads its remaining days.
 */
namespace GameClient;

public sealed class StaminaCardChecker() : CardChecker(EventEnum.Player_GetStaminaCard)
{
    protected override SpecialCard Card => Client.Me.StaminaCard;
}
