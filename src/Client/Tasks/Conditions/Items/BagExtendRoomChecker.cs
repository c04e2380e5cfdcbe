/*
 * Counts on Bag_ExtendBags; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class BagExtendRoomChecker() : CountingChecker(EventEnum.Bag_ExtendBags);
