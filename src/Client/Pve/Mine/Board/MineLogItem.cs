/*
 * Gives mine log rows a type without adding to DayLogItem.
 */
namespace GameUI;

public sealed class MineLogItem : DayLogItem;
