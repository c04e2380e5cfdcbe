namespace GameUI;

/// <summary>A page of <see cref="EquipBoard"/>. Its list ends at a level that the player can type in.</summary>
public abstract class EquipPage : Component, IUpToDate
{
    const string RedCost = "<color=red>x{0}</color>";
    const string GreenCost = "<color=#00680FFF>x{0}</color>";

    public TextInput inputLevel;

    protected int maxLevel = 100;
    bool isOutdated;

    /// <summary>The rooms that the player's pieces took when the page last looked.</summary>
    int shownRooms;

    static int UsedRooms => Client.Bag.GetBagInfoByType(ItemClass.Equipment)?.UsedRoom ?? 0;

    /// <summary>Fills the list anew.</summary>
    public abstract void SetListData();

    /// <summary>Shows the costs again after the player's possessions have changed.</summary>
    protected virtual void RefreshCosts() { }

    /// <summary>A dialog over the page may have sold the player what was missing.</summary>
    public virtual void ShowChanges() => RefreshCosts();

    /// <summary>Gold and stamina grow and the heroes win things while the page is open.</summary>
    void OnGain(EventEnum type, params object[] args) => isOutdated = true;

    protected override void OnFrame()
    {
        if (UsedRooms != shownRooms)
            ShowChanges();
        else if (isOutdated)
            RefreshCosts();
        isOutdated = false;
        shownRooms = UsedRooms;
    }

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnGain, EventEnum.Player_GoldRestore, EventEnum.Player_StaminaChange, EventEnum.Item_AmountChange);
        inputLevel.Value = $"{maxLevel}";
        shownRooms = UsedRooms;
        SetListData();
    }

    public void OnLevelEditEnd()
    {
        var level = int.TryParse(inputLevel.Value, out var typed) ? Math.Clamp(typed, Client.Equip.MinHeroLevel, Client.Equip.MaxHeroLevel) : maxLevel;
        inputLevel.Value = $"{level}";
        if (level == maxLevel)
            return;
        maxLevel = level;

        // A screen that is made anew gets back what was typed on its hidden pages too. They list when they are shown.
        if (Object.ActiveInTree)
            SetListData();
    }

    /// <summary>"x" and the cost, red when the player has less.</summary>
    public static string CostText(long held, long cost, string? shown = null) => string.Format(held < cost ? RedCost : GreenCost, shown ?? $"{cost:#,0}");

    /// <summary>When the stamina is short, shows the tip and offers to buy some.</summary>
    public static bool CheckStamina(long held, int cost, string tip)
    {
        if (held >= cost)
            return true;
        TextTip.Show(tip);
        BuyStaminaDialog.Show();
        return false;
    }

    /// <summary>When the gold is short, offers a way to get some.</summary>
    public static bool CheckGold(long held, int cost)
    {
        if (held < cost)
            UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
        return held >= cost;
    }

    /// <summary>Lets the player choose among all items of a kind, held or not.</summary>
    public static void ChooseItem(ItemType kind, string title, string tip, Action<ItemData> onSelect) =>
        CommonChooseDialog.Show(Client.Item.GetItems(kind).ConvertAll(item => new ItemAmount(item, item.NowAmount)), onSelect, title, tip, true);

    /// <summary>Shows an effect for some seconds, during which the screen takes no input.</summary>
    protected static void PlayShielded(SceneObject effect, int seconds, Action onDone)
    {
        HelpShield.Show();
        effect.Active = true;
        Client.Timer.AddWait(Client.System.NowTimeStamp + seconds, () =>
        {
            HelpShield.Close();
            if (effect)
                effect.Active = false;
            onDone();
        });
    }
}
