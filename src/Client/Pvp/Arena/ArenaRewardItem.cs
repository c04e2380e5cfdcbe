namespace GameUI;

/// <summary>A row of rewards with an optional label, as the rules of ladders list them. Currencies stand without their frames.</summary>
public sealed class ArenaRewardItem : Component
{
    public Text? txtPreLabel;
    public CommonItemIcon[] items = [];

    public void SetItemData(IReadOnlyList<ItemAmount> list, string prelabel)
    {
        if (txtPreLabel)
            txtPreLabel.Value = prelabel;
        SetItemData(list);
    }

    public void SetItemData(IReadOnlyList<ItemAmount> list)
    {
        foreach (var (i, icon) in items.Index())
        {
            icon.Object.Active = i < list.Count;
            if (i >= list.Count)
                continue;
            icon.SetItemIconData(list[i].Data, list[i].Amount, "");
            var isFramed = list[i].Data.ItemType is < ItemType.RewardGold or > ItemType.GuildCoin;
            icon.sprFrame!.Object.Active = isFramed;
            icon.Object.GetBelow<GradeGround>(hidden: true)!.Object.Active = isFramed;
            icon.Object.Child("fade")!.Active = isFramed;
        }
    }
}
