namespace ZorvPlugin.UI;

/// <summary>A choice among levels or heroes, or of all.</summary>
public class LevelDownListItem : DropDownListItem
{
    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj;
        labValue.Value = obj switch
        {
            HeroInfo hero => hero.Data.Data.Name,
            { } level => level.ToString()!,
            null => "全部装备",
        };
    }
}
