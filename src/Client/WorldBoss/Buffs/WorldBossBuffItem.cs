namespace GameUI;

/// <summary>A slot for a buff that each start of the team uses. The slots of a row show the picked buffs in their order.</summary>
public sealed class WorldBossBuffItem : Component, IPointerClick, IUpToDate
{
    public CommonItemIcon icon;
    public SceneObject goAdd;

    public BossBuff? Buff { get; private set; }

    static OrderedDictionary<int, BossBuff> Chosen => Client.WorldBoss.ChooseBossBuffs;

    protected override void OnEnabled() => Show(Chosen.Values.ElementAtOrDefault(Place.Index));

    public void ShowChanges() => Show(Buff);

    void Show(BossBuff? buff)
    {
        Buff = buff;
        goAdd.Active = buff == null;
        icon.Object.Active = buff != null;
        if (buff == null)
            return;
        icon.SetItemIconData(buff, null, "");
        PlaxoGrey.SetGrey(icon, !buff.CanActivate); // Without one in the bag the team fights without it.
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (Buff != null)
        {
            Chosen.Remove(Buff.ID);
            Show(null);
            return;
        }
        var choices = Client.Item.GetItems(ItemType.BossBuff).ConvertAll(item => new ItemAmount(item, Chosen.ContainsKey(item.ID) ? 0 : item.NowAmount));
        CommonChooseDialog.Show(choices, OnChosen, "选择丹药", "（小提示：选中的丹药会在复活时自动使用）", true);
    }

    void OnChosen(ItemData item)
    {
        if (Client.WorldBoss.GetBuff(item.ID) is not { } buff)
            return;
        if (!Chosen.TryAdd(buff.ID, buff))
            TextTip.Show("已经带上这种丹药了");
        else if (this)
            Show(buff);
    }
}
