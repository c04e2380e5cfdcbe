/*
 * Counts on Player_BuyStamina; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class BuyStaminaChecker() : CountingChecker(EventEnum.Player_BuyStamina);
