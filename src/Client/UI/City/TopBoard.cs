namespace GameUI;

/// <summary>The bar above the main screen and most menus: the player, the experience and the purse.</summary>
public sealed class TopBoard : BaseItem
{
    public static TopBoard? instance { get; private set; }

    public CommonPlayerIcon player;
    public CountUp labGold;
    public CountUp labGem;
    public CountUp labBattlePoint;
    public Text txtExp;

    /// <summary>The pulses that play when a value changes.</summary>
    public TweenScale scaGold;
    public TweenScale scaGem;
    public TweenScale scaBattlePoint;
    public CommonRedPoint redPoint;
    public Slider sldExp;

    /// <summary>On television it lifts the portrait above the rail.</summary>
    public Canvas headCanvas;

    readonly (EventEnum, EventListener)[] listeners;

    // The shown values. Gold and gems are -1 until they are first shown.
    long _goldValue = -1;
    int _gemValue = -1, _battlePointValue;
    bool isHeld;

    public TopBoard() => listeners =
    [
        (EventEnum.Player_GoldRestore, OnGoldRestore),
        (EventEnum.Player_GoldChange, OnGoldRestore),
        (EventEnum.Player_ExpRestore, OnExpRestore),
        (EventEnum.Player_ExpChange, OnExpRestore),
        (EventEnum.Item_AmountChange, OnItemChange),
        (EventEnum.Game_Campaign_SaveTeam, UpdateBattlePoint),
        (EventEnum.Hero_CalcProperty, UpdateBattlePoint),
    ];

    protected override void OnCreated()
    {
        instance = this;
        labGold.Write = CommonUtil.GetAbbreviatedNumber;
        labGem.Write = static value => CommonUtil.Grouped(value);
        labBattlePoint.Duration = .6f;
        foreach (var (type, listener) in listeners)
            Client.EventMgr.Listen(this, listener, type);
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    /// <summary>The bar also serves dialogs such as the chat, and the portrait must follow it to their layer.</summary>
    protected override void OnLateFrame()
    {
        if (Object.GetAbove<Canvas>() is { } layer && headCanvas.Order != layer.Order + 1)
            headCanvas.Order = layer.Order + 1;
    }

    protected override void OnEnabled()
    {
        redPoint.SetData(Client.Player.NotifyMark);
        player.SetData(Client.Me);
    }

    protected override void OnStarted()
    {
        // Reading the collections lights the red dot on the head for what was new when the player last left.
        Client.Player.GetHeadIconList();
        Client.Player.GetHeadFrameList();
        Client.Player.GetHeadTitleList();
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        UpdateGold(Client.Me.Gold.NowValue);
        UpdateGem(Client.Me.Gem.Amount);
        UpdateBattlePoint(EventEnum.None);
        OnExpRestore(EventEnum.None);
    }

    public static bool IsHeld => instance && instance.isHeld;

    /// <summary>Lets gold and gems stand still, so that they don't tell a prize before its reveal.</summary>
    public static void Hold(bool isHeld)
    {
        if (!instance || instance.isHeld == isHeld)
            return;
        instance.isHeld = isHeld;
        instance.UpdateGold(Client.Me.Gold.NowValue);
        instance.UpdateGem(Client.Me.Gem.Amount);
    }

    void UpdateGold(long value)
    {
        if (isHeld || value == _goldValue)
            return;
        Show(labGold, value, _goldValue == -1 ? null : scaGold);
        _goldValue = value;
    }

    void UpdateGem(int value)
    {
        if (isHeld || value == _gemValue)
            return;
        Show(labGem, value, _gemValue == -1 ? null : scaGem);
        _gemValue = value;
    }

    /// <summary>The first value is set at once. Later ones count up and pulse.</summary>
    static void Show(CountUp label, long value, TweenScale? pulse)
    {
        if (!pulse)
        {
            label.Set(value);
            return;
        }
        label.Value = value;
        pulse.Reset();
        pulse.Play();
    }

    /// <summary>Shows the battle power of the campaign team.</summary>
    void UpdateBattlePoint(EventEnum type, params object[] args)
    {
        var team = Client.Campaign.Team;
        if (type == EventEnum.Hero_CalcProperty && !team.Heros.Contains((HeroInfo)args[0]))
            return;
        var value = team.TotalBattlePoint;
        if (value == _battlePointValue)
            return;
        Show(labBattlePoint, value, scaBattlePoint);
        if (_battlePointValue != 0 && type != EventEnum.Game_Campaign_SaveTeam)
            TeamPowerChangeTip.Show(value - _battlePointValue);
        _battlePointValue = value;
    }

    void OnGoldRestore(EventEnum type, params object[] args) => UpdateGold(Client.Me.Gold.NowValue);

    void OnExpRestore(EventEnum type, params object[] args)
    {
        var (now, max) = (Client.Me.Level.NowLevelExp, Client.Me.Level.NowLevelMaxExp);
        sldExp.Value = (float)now / max;
        txtExp.Value = $"{now:#,0}/{max:#,0}";
    }

    void OnItemChange(EventEnum type, params object[] args)
    {
        if (Client.Item[Convert.ToInt32(args[0])]?.ItemType == ItemType.Gem)
            UpdateGem(Client.Me.Gem.Amount);
    }
}
