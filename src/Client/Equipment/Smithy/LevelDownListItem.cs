namespace ZorvPlugin.UI;

/// <summary>A drop-down entry for one level, one hero or "all".</summary>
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
