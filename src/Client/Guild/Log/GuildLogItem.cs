/*
 * Passes the row's data to the base class together with its own itemIndex.
 */
namespace GameUI;

public sealed class GuildLogItem : DayLogItem
{
    public void SetItemData(object? data) => OnSetItemData(itemIndex, data);
}
