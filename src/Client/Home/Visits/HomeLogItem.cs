/*
 * Gives the home log's rows their own type; the behaviour comes from DayLogItem.
 */
namespace GameUI;

public sealed class HomeLogItem : DayLogItem;
