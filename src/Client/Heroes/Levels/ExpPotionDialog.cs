namespace GameUI;

/// <summary>A dialog in which the player picks a kind of experience potion and lets heroes drink it.</summary>
public abstract class ExpPotionDialog : DialogUI
{
    /// <summary>The experience that a potion may lose at the level cap without a question.</summary>
    const int Trifle = 1000;

    /// <summary>Presses in quicker succession than this still mean the kind that has just been used up.</summary>
    const double Pause = .8;

    double pressedAt = double.NegativeInfinity;
    bool hasMovedOn;

    protected static readonly Purpose<ItemData?> selected = new(null);

    public List<ExpPotionButton> useExpPotion = [];

    protected static string AtLevelCap => Client.Me.Level.IsMaxLevel ? "已经到达最大等级" : "侠士等级超过英雄等级时方可再次升级";

    public ItemData? SelectedExpPotion { get => selected.Value; private set => selected.Value = value; }

    public void SetItemListData()
    {
        var kinds = Client.Item.GetItems(ItemType.ExpPotion);
        for (var i = 0; i < useExpPotion.Count; i++)
        {
            useExpPotion[i].Object.Active = i < kinds.Count;
            if (i >= kinds.Count)
                continue;
            useExpPotion[i].SetData(kinds[i]);
            useExpPotion[i].SelectExpPotion(SelectedExpPotion);
        }
        AutoSelectExpPotion();
    }

    public void SelectExpPotion(ItemData kind)
    {
        SelectedExpPotion = kind;
        hasMovedOn = false;
        foreach (var button in useExpPotion)
            button.SelectExpPotion(kind);
    }

    public void RefreshExpPotion() => useExpPotion.ForEach(button => button.SetAmount());

    /// <summary>Moves on to the first kind that the player holds when the selected one is used up.</summary>
    public void AutoSelectExpPotion()
    {
        if (SelectedExpPotion is not { NowAmount: > 0 } && useExpPotion.Select(button => button.data).FirstOrDefault(kind => kind?.NowAmount > 0) is { } held)
            SelectExpPotion(held);
    }

    /// <summary>Lets the hero drink enough of the selected kind for one level, or tells the player why not.</summary>
    public void Drink(HeroInfo hero, Action onDrunk)
    {
        var isHurried = Time.RealNow - pressedAt < Pause;
        if (hasMovedOn && isHurried)
            return;
        pressedAt = Time.RealNow;
        hasMovedOn = false;
        var count = hero.Level.CountPotionsToLevelUp(SelectedExpPotion);
        if (SelectedExpPotion is not { } potion)
            TextTip.Show("经验道具不足");
        else if (potion.NowAmount < 1)
            TextTip.Show($"{potion.Name}已用完");
        else if (count == 0)
            TextTip.Show(AtLevelCap);
        else if (hero.Level.CountLostExp(potion, count) is > Trifle and var lost)
            NoticeTip.Warn($"英雄快到等级上限了，用{count}枚{potion.Name}会浪费{lost:#,0}点经验。\n是否使用？", () => Drink(hero, potion, count, onDrunk));
        else
            Drink(hero, potion, count, onDrunk);
    }

    void Drink(HeroInfo hero, ItemData potion, int count, Action onDrunk) => potion.MyInfo!.Use(count, [hero], success =>
    {
        if (!success || !this)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Exp_Up);
        RefreshExpPotion();
        AutoSelectExpPotion();
        hasMovedOn = SelectedExpPotion != potion;
        if (hasMovedOn)
            TextTip.Show($"{potion.Name}已用完");
        onDrunk();
    });

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetItemListData();
    }

    public override void HideUI()
    {
        base.HideUI();
        Client.DataPack.AddAllWait();
    }
}
