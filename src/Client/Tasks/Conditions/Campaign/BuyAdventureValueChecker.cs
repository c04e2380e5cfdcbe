/*
 * Adds 1 to its stored count for each Player_BuyAdventureValue event, whatever the arguments.
 */
namespace GameClient;

public sealed class BuyAdventureValueChecker() : CountingChecker(EventEnum.Player_BuyAdventureValue);
