namespace GameClient;

/// <summary>The local player: the public profile plus all private state.</summary>
public partial class MeInfo : PlayerInfo
{
    public SpecialCard MonthCard, ExtremeCard, StaminaCard;
    public Stamina Stamina;
    public AdventureValue AdventureValue;
    public long HookRestoreStart;
    public Gold Gold;
    public int Honour;

    // These stacks are never null, even when empty.
    public BagItemInfo Gem, ArenaCoin, GloryCoin, ConquestCoin, GuildCoin, CommonSoulStone, CommonSoulStuff, TalentLock, MineCoin, JadeSpring, HolyDew, Score;

    /// <summary>True until the player's guild record has been loaded.</summary>
    public bool IsInitGuild = true;

    /// <summary>Parts of the login state that other modules read.</summary>
    public JObject miscJson = new(), artisanJson = new();
    public JObject? Speed;

    /// <summary>Timed buffs.</summary>
    public List<BuffInfo>? TimeBuff;

    int defaultRoleID;
    PlayerLevelState? oldState;
    int stateCount;

    /// <summary>Raised with the old and new state when the rewards of one reply raise the level.</summary>
    public event Action<PlayerLevelState, PlayerLevelState>? OnUpgrade;

    /// <summary>Whether the player has chosen a name before.</summary>
    public bool IsChangeName { get; set; }

    /// <summary>The first name is free.</summary>
    public int RenameGemCost => Nickname == "" || !IsChangeName ? 0 : Client.System.GetMiscValue<int>("Player.RenameGemCost");
    public bool CanRename => Gem.Amount >= RenameGemCost;

    /// <param name="json">The player's full state from the login reply.</param>
    public override void InitInfo(JObject json)
    {
        var profile = json["Player"].AsObject();
        base.InitInfo(profile);
        Honour = profile["Honour"].OptInt(0);
        Level.OnLevelChange += OnLevelChange;
        VIPLevel.OnLevelChange += OnVIPLevelChange;
        DefaultRoleID = profile["DefaultRoleID"].OptInt(8001001);
        IsChangeName = profile["ChangeName"].OptBool(false);

        MonthCard = NewCard(json["MonthCard"], EventEnum.Player_GetMonthCard);
        ExtremeCard = NewCard(json["ExtremeCard"], EventEnum.Player_GetExtremeCard);
        StaminaCard = NewCard(json["StaminaCard"], EventEnum.Player_GetStaminaCard);

        var restore = json["Restore"].OptObject();
        var idleStage = (Client.Campaign[json["Campaign"].OptObject()["NowHook"].OptInt(0)] ?? Client.Campaign[Client.Campaign.DefalutHookLevel])?.Data;
        var earner = json["Hero"].GetObject() is { Count: 0 } ? null : idleStage; // Nobody earns anything before the player has chosen a hero.
        Gold = new(restore["Gold"].GetObject(), earner?.GoldPerMinute ?? 0);
        Level.Init(restore["Exp"].GetObject(), earner?.PlayerExpPerMinute ?? 0);
        Stamina = new(restore["Stamina"].GetObject(), idleStage?.StaminaPerMinute ?? 0);
        AdventureValue = NewAdventureValue(json["AutoRestore"].OptObject()["AdventureValue"].GetObject());

        miscJson = json["MiscSubject"].OptObject();
        artisanJson = json["SmithMake"].OptObject();
        artisanJson["SmithyBuilding"] = json["SmithyBuilding"].OptObject();
        InitGuild();
        InitHoldings();
        TimeBuff = Client.Buff.GetTimeBuffList(json["LimitTimeBuff"].GetArray());
        Client.DataPack.RegisterRPC("Player.TitleRob", OnTitleRob);
    }

    static SpecialCard NewCard(JToken json, EventEnum changed)
    {
        var card = new SpecialCard(json.OptObject());
        card.OnChange += (old, now) => Client.EventMgr.SendEvent(changed, old, now);
        return card;
    }

    AdventureValue NewAdventureValue(JObject? json)
    {
        var vip = VIPLevel.Data;
        var value = new AdventureValue((int)vip.MaxAdventureValue, AdventureRestoreTime(vip), Client.System.GetMiscValue<int>("AdventureValue.LimitValue"));
        if (json != null)
            value.Init(json);
        else
            value.SetValue(value.MaxValue, 0);
        return value;
    }

    static int AdventureRestoreTime(VIPLevelData vip) =>
        Limits.RestoreTime(Client.System.GetMiscValue<int>("AdventureValue.RestoreTime"), vip.AdvRestoreRate);

    internal void FollowClock()
    {
        foreach (var counter in (HookRestoreValue[])[Gold, Level, Stamina])
            counter.FollowClock();
        AdventureValue.FollowClock();
    }

    void InitHoldings()
    {
        Gem = Holding(ItemType.Gem);
        ArenaCoin = Holding(ItemType.ArenaCoin);
        ConquestCoin = Holding(ItemType.ConquestCoin);
        GuildCoin = Holding(ItemType.GuildCoin);
        GloryCoin = Holding(ItemType.GloryCoin);
        CommonSoulStone = Holding(ItemType.CommonStone);
        CommonSoulStuff = Holding(ItemType.SoulStuff);
        TalentLock = Holding(ItemType.TalentLock);
        Score = Holding(ItemType.Score);
        MineCoin = Holding(ItemType.MineCoin);
        JadeSpring = Holding(ItemType.JadeSpring);
        HolyDew = Holding(ItemType.HolyDew);
    }

    internal static BagItemInfo Holding(ItemType type)
    {
        var stack = Client.Bag.AcquireItemInfo(Client.Item.FindItemByType(type)!.ID)!;
        stack.IsKept = true;
        return stack;
    }

    /// <summary>Called when a guild record has been loaded.</summary>
    public void InitGuild()
    {
        if (Guild != null)
            IsInitGuild = false;
    }

    void OnLevelChange(int old, int now)
    {
        Level.Keep();
        Stamina.ReCalc(); // It may have been full, and its limit has risen.
        SyncPlayerLevel(null);
        Client.EventMgr.SendEvent(EventEnum.Player_LevelUp, old, now);
    }

    void OnVIPLevelChange(int old, int now)
    {
        var vip = VIPLevel.Data;
        Stamina.ReCalc();
        Client.Hero.SkillPoint?.SetConfig(vip.SkillPointMax, ModHero.RestoreTime(vip));
        AdventureValue.SetConfig((int)vip.MaxAdventureValue, AdventureRestoreTime(vip));
        Client.EventMgr.SendEvent(EventEnum.Player_VIPLevelUp, old, now);
        // The first VIP level has opened this function just now, by that event.
        if (Client.Buff.GetVipBuffFunc() is { Unlocked: true })
            Client.Buff.UpdateBuff(BuffType.VIP, null);
    }

    void OnTitleRob(JArray args)
    {
        var title = args[0].AsInt();
        if (Title == Client.Item[title]?.Icon.Content)
            Wear(null);
        Client.Bag.RemoveItem(title);
        Client.Player.GetHeadTitle(title);
        Client.Buff.UpdateBuff(BuffType.VIP, null);
        Client.EventMgr.SendEvent(EventEnum.Player_TitleRobed, title, args[1].AsString());
    }

    /// <summary>Returns a snapshot of the level and its limits.</summary>
    public PlayerLevelState DumpState() => new() { Level = Level, MaxHeroLevel = MaxHeroLevel };

    /// <summary>
    /// Call this before and <see cref="AfterAddExp"/> after anything that may add experience, so that several gains are announced
    /// once. The pairs may nest.
    /// </summary>
    public void BeforeAddExp()
    {
        if (stateCount++ == 0)
            oldState = DumpState();
    }

    public void AfterAddExp()
    {
        if (stateCount == 0 || --stateCount > 0)
            return;
        var (old, now) = (oldState!, DumpState());
        oldState = null;
        if (now.Level != old.Level)
            OnUpgrade?.Invoke(old, now);
    }
}
