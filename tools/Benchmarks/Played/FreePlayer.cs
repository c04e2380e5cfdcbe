using Tour;
using GameClient;

namespace Benchmarks;

/// <summary>
/// Plays through the client's models, with no plan beyond the next step: takes what waits, spends it on the five strongest
/// heroes, does what the story asks, and fights until a boss wins. This part collects.
/// </summary>
sealed partial class FreePlayer(Guide guide, Diary diary, bool isEager)
{
    /// <summary>Ends a loop whose request succeeds without changing anything.</summary>
    const int MostRepeats = 500;

    static MeInfo Me => Client.Me;

    public void Visit()
    {
        TakeGifts();
        Grow();
        PlayTrials();
        PlayArena();
        do
            Grow();
        while (BeatNextBoss());
        Grow();
    }

    void Grow()
    {
        // The story comes first, because a step often asks for what the step before it has given.
        do
        {
            Repeat(FollowStory);
            TakeRewards();
            if (isEager)
                Draw();
            RaiseTeam();
        }
        while (FollowStory());
        diary.Update();
    }

    static bool IsOpen(string function) => Client.FuncMgr.GetFunc(function)!.Unlocked;

    /// <summary>Makes a request, waits for all answers, and returns whether it succeeded.</summary>
    bool Ask(Action<Action<bool>> request)
    {
        var succeeded = false;
        request(success => succeeded = success);
        guide.AwaitAnswers();
        return succeeded;
    }

    /// <summary>For requests that hand over rewards too.</summary>
    bool Take<T>(Action<Action<bool, T>> request) => Ask(done => request((success, _) => done(success)));

    static void Repeat(Func<bool> action)
    {
        for (var i = 0; action(); i++)
            if (i == MostRepeats)
                throw new WalkFailure("An action succeeds without end.");
    }

    void TakeGifts()
    {
        Ask(Client.Mailbox.FetchMailList);
        if (Client.Mailbox.GetMailList().Exists(mail => !mail.IsRead))
            Ask(done => Client.Mailbox.GetAllAttachment((success, _, _, _) => done(success)));
        if (IsOpen("SignIn") && Ask(Client.SignIn.TryRefreshSignIn) && Client.SignIn.CanSignIn)
            Ask(done => Client.SignIn.SignIn((success, _, _) => done(success)));
        if (IsOpen("MoneyTree") && Ask(done => Client.MoneyTree.QueryMoneyTreeInfo(done)) && Client.MoneyTree.RemainFreeShakeCount > 0)
            Ask(done => Client.MoneyTree.ShakeMoneyTreeFree(1, done));
        if (Client.Guild.CanGetDailyReward)
            Ask(_ => Me.Guild!.GetDailyReward(null));
        if (IsOpen("Campaign.OnlineReward") && Ask(Client.Campaign.RefreshOnlineReward))
            foreach (var box in Client.Campaign.GetRewardInfoList().Where(box => box.CanGetReward))
                Take<List<RewardItemInfo>>(box.GetReward);
        ExtendBags();
        Draw();
        Shop();
        UseScrolls();
    }

    void TakeRewards()
    {
        foreach (var task in Client.Task.Where(task => task.Data.TaskMode != TaskMode.MazeTower).ToList())
            if (task.CanGetReward)
                Take<List<RewardItemInfo>?>(task.GetReward);
        if (Client.Campaign.BoxCount > 0)
            Ask(done => Client.Campaign.UseOnlineProgressBox((success, _, _) => done(success)));
        ItemType[] boxes = [ItemType.RewardBox, ItemType.SilkBag, ItemType.RewardEquipBox, ItemType.DefinedRewardEquipBox];
        foreach (var stack in boxes.SelectMany(Client.Bag.GetItems).ToList())
            Ask(done => stack.Use(stack.Amount, [], done));
        if (IsOpen("Official") && Client.Officer.IsPromotionable)
            Ask(Client.Officer.Promotion);
    }

    void ExtendBags()
    {
        const int spareRooms = 5;
        List<BagRoom> order = [.. Client.Bag.GetBagList().Where(bag => bag.RemainRoom < spareRooms).Select(bag => new BagRoom(bag.Data.BagID, spareRooms))];
        if (order.Count > 0 && Client.Bag.CalculateExtend(order, isGem: true) <= Me.Gem.Amount)
            Ask(done => Client.Bag.ExtendBags(order, Me.Gem.Data.ID, done));
    }

    /// <summary>The other gems go into ten-draws, but for a few that the story may ask for.</summary>
    void Draw()
    {
        const int keptGems = 100;
        Ask(Client.Altar.RefreshAllAltars);
        foreach (var altar in Client.Altar.GetAllAltars())
        {
            if (altar.CanFreeCall)
                Take<RewardItemInfo?>(altar.FreeCall);
            if (altar.Data.Currency.ItemType == ItemType.ExchangeTicket && isEager)
                Take<List<RewardItemInfo>?>(altar.Call_10);
            if (altar.Data.Currency.ItemType == ItemType.ExchangeTicket)
                Repeat(() => Take<RewardItemInfo?>(altar.Call_1));
            else if (altar.Data.Currency.ItemType == ItemType.Gem && Me.Gem.Amount >= altar.Data.Call_10.GetDiscountCost() + keptGems)
                Take<List<RewardItemInfo>?>(altar.Call_10);
        }
    }

    /// <summary>Buys what raises heroes, but never with gems or with more than a tenth of the gold.</summary>
    void Shop()
    {
        ItemType[] wanted = [ItemType.HeroFuseStone, ItemType.CommonStone, ItemType.BreakItem, ItemType.IntensifyMat, ItemType.RewardBox];
        foreach (var shop in Client.Shop.GetAllShops(unlockedOnly: true))
        {
            Take<bool>(shop.GetShopItem);
            foreach (var ware in shop.OnSaleItems!.Where(ware => ware.CanBuy && wanted.Contains(ware.Data.Item.ItemType)))
                if (ware.Data.Currency.ItemType != ItemType.Gem && (ware.Data.Currency.ItemType != ItemType.RewardGold || IsCheap(ware.Data.CurrencyAmount)))
                    Ask(ware.Buy);
        }
    }

    static bool IsCheap(long gold) => gold * 10 <= Me.Gold.NowValue;

    void UseScrolls()
    {
        var scrolls = Math.Min(Client.Campaign.RemainSpeedUpTimes, Client.Item.FindItemByType(ItemType.SweepTicket)!.NowAmount);
        Ask(done => Client.Campaign.GetNowHookCampaign()!.SpeedUp(scrolls, (success, _, _) => done(success)));
    }
}
