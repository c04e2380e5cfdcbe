using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>
/// What changes behind an open page: another player, a lost connection, a purchase, gold that comes by itself, a new day and a new week.
/// The page must show the same as when it is opened afterwards.
/// </summary>
sealed class Changes(Guide guide)
{
    /// <summary>Game seconds in which a page has filled itself and its animations have ended.</summary>
    const float Refill = 3;

    /// <summary>Game seconds after which all red dots have looked at the clock.</summary>
    const float SlowestDot = 61;

    const int DearestOrder = 116;

    int visitors;
    OtherPlayer? visitor;

    (string Name, Action Happen)[] All =>
    [
        ("a visitor", Visit), ("a lost connection", LoseConnection), ("a purchase", Purchase), ("a gain of gold", GainGold),
        ("a new day", BeginDay), ("a new week", BeginWeek),
    ];

    /// <summary>Whether the open page can be made anew. Fights, poems that are being told, and what the player must not leave can't.</summary>
    static bool IsPage => Client.IsInited && UI.Help.CurrentHelp == UIType.None && !Client.Script.IsScriptRunning && !LoadingBar.IsShowing
        && !Scenes.Find<NoticeTip>() && !Scenes.Find<ChooseHeroBoard>() && !Scenes.Find<PoemDialog>()
        && !GameUIInterface.IsInGameSight && !UI.EventMgr.Greetings.IsDue && Client.Game.Mode is GameMode.None or GameMode.Campaign
        && UI.Dialog.CurrentStack.GetTypeList().All(type => BaseUIInfo.Get(type) is { IsNews: false, IsHeld: false });

    /// <summary>Lets one change after the other happen behind the open page.</summary>
    public void CheckAll()
    {
        foreach (var change in All)
            Check(change);
    }

    public void CheckAny(Random chance) => Check(All[chance.Next(All.Length)]);

    void Check((string Name, Action Happen) change)
    {
        guide.AwaitAnswers();
        if (!IsPage)
            return;
        var level = UI.Dialog.CurrentStack;
        visitor = guide.Another($"访客{++visitors}", grown: true);
        if (Client.Arena.Ranking > 0)
            Client.Arena.RefreshInfo(null); // The visitor has taken a place on the ladder, of which nobody is told.
        guide.AwaitAnswers();
        MakeAnew();
        if (UI.Dialog.CurrentStack != level)
            return;
        change.Happen();

        // Clocks, the minutes online and what grows with time must not differ.
        Client.Timer.RemoveUpdateTimer(Client.System.OnlineTimeInterval, Client.System.CumulativeOnline);
        guide.FreezeDate(() =>
        {
            Client.Me.Gold.OnRestoreValueChange();
            Client.Me.Level.OnRestoreValueChange();
            Compare(level, change.Name);
        });
        Client.Timer.AddUpdateTimer(Client.System.OnlineTimeInterval, Client.System.CumulativeOnline);
    }

    void Compare(UIStack level, string change)
    {
        CloseNews(level);
        guide.Seconds(Refill);
        if (UI.Dialog.CurrentStack != level || !IsPage)
            return;
        var open = new PageReading();
        guide.Seconds(1);
        var restless = open.PlacesUnlike(new());
        MakeAnew();
        var anew = new PageReading();
        var places = open.PlacesUnlike(anew);
        if (UI.Dialog.CurrentStack != level || places.IsSubsetOf(restless))
            return;

        // Some tips, pictures and lists are drawn by chance. Two draws of a list may have a picture in common, but never all.
        MakeAnew();
        places.ExceptWith(restless);
        var drawn = anew.PlacesUnlike(new()).Select(anew.ListOf).ToHashSet();
        places.RemoveWhere(place => drawn.Contains(anew.ListOf(place)));
        foreach (var place in places.Order().Take(5))
            guide.Report($"After {change} the open page differs from the same page made anew: {open.Compare(place, anew)}.");
    }

    /// <summary>Makes all screens of the level anew with what the player had open, typed and scrolled.</summary>
    void MakeAnew()
    {
        var level = UI.Dialog.CurrentStack;
        foreach (var type in level.GetTypeList())
            if (UI.Dialog.GetBaseUI(type) is { } screen)
                level.States[type] = new(screen);
        UI.Dialog.BackToMainMenu(level);
        guide.Seconds(1);
        guide.AwaitAnswers();
        guide.Seconds(Refill);
    }

    /// <summary>Closes what has opened over the page meanwhile.</summary>
    void CloseNews(UIStack level)
    {
        guide.AwaitAnswers();
        guide.Seconds(1);
        while (UI.Dialog.CurrentStack != level && UI.Dialog.DialogStack.Contains(level))
        {
            UI.Dialog.CloseUI();
            guide.Seconds(.5f);
        }
    }

    void Visit()
    {
        visitor!.Try("Friend.Request", Client.Me.PlayerID);
        visitor.Try("PublicChat.Send", new { Msg = "有人在家吗" });
        if (Client.Me.Guild is { } guild)
            visitor.Try("Guild.RequestJoinGuild", guild.ID);
    }

    void LoseConnection()
    {
        guide.CutOffNext();
        Client.System.SyncTime(null);
        guide.Seconds(1);
        Visit();
        guide.Seconds(5);
    }

    /// <summary>While a tip lies over the page, the player pays for gems, rises in VIP and spends some.</summary>
    void Purchase()
    {
        ItemInfoTipDialog.Show(Client.Me.Gem.Data);
        guide.Pay(DearestOrder, count: 5);
        Client.IAP.GetReward(null);
        if (Client.MoneyTree.RemainShakeCount > 0)
            Client.MoneyTree.ShakeMoneyTreePay(1);
        if (Client.Shop.GetShop(ShopType.Normal) is { } shop && shop.GetFunc() is { Unlocked: true })
            shop.GetShopItem((_, _) => shop.OnSaleItems?.Find(ware => ware.CanBuy)?.Buy(null));
    }

    /// <summary>What the player could not pay a minute ago comes within reach.</summary>
    void GainGold()
    {
        var gold = Client.Me.Gold;
        var (held, pace) = ((int)gold.NowValue, gold.RestoreValue);
        gold.ChangeValue(-held);
        MakeAnew();
        gold.SetRestoreValue(held);
        gold.SetValue(0, Client.System.NowTimeStamp - gold.RestoreTime + 1);
        guide.Seconds(2);
        gold.SetRestoreValue(pace);
        guide.ReadGold();
        guide.Seconds(1);
    }

    void BeginDay()
    {
        guide.SkipTo(new GameDay(Client.System.NowTimeStamp).End);
        guide.Seconds(SlowestDot);
    }

    /// <summary>Activities begin at midnight, the week of the game some hours later.</summary>
    void BeginWeek()
    {
        var monday = Interruptions.NextMonday();
        guide.SkipTo(DateTimeExt.GetDayStart(monday));
        guide.Skip(TimeSpan.FromSeconds(Client.System.QueryActivityDelay));
        guide.SkipTo(monday);
        guide.Seconds(SlowestDot);
    }
}
