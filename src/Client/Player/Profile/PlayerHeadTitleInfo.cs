namespace GameClient;

/// <summary>A title that an item grants, with the bonus that wearing it gives.</summary>
public sealed class PlayerHeadTitleInfo(ItemData title) : ProfileEntry(title.Icon.Content, title.ID, title)
{
    public const string NoBonus = "无属性加成";

    public string GetAttrText => Client.Skill[item!.ItemParam]?.GetDescription(1) ?? NoBonus;
}
