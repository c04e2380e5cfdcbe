/*
 * Gives friend logs a row type that takes its behaviour from DayLogItem.
 */
namespace GameUI;

public sealed class FriendLogItem : DayLogItem;
