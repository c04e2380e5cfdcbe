using Game;
using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

/// <summary>What the idle fight brings: boxes, gifts for time online, random drops, speed-up scrolls and the rewards for time away.</summary>
sealed class Idle : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("adventure");
        guide.Expect<AdventurePlayBoard>();
        Watch(guide);
        Boxes(guide);
        Gifts(guide);
        Drop(guide);
        SpeedUp(guide);
        AdventureValue(guide);

        guide.Tap("fold");
        guide.ExpectNoText("主线");
        guide.Tap("fold");
        guide.Tap("onlineGifts");
        guide.Tap("foldBuffs");
        guide.Hold(guide.Cell<BuffIcon>(), 1, meanwhile: () => guide.Expect<SkillInfoTip>());
        guide.Tap("foldBuffs");
        guide.Visit<CharacterBoard>(guide.Cell<AdventureHeroItem>(_ => true));
        guide.Visit<FightPrepareBoard>("阵容");
        guide.Back();
        guide.Expect<MainUI>();

        Client.System.RecordHookTime();
        Client.Login.Logout(); // While signed in, the game goes on recording.
        guide.SkipHours(3);
        guide.SignIn("grown", toCity: false);
        Client.Campaign[1001]!.StartGame(null); // Who leads the heroes on at once leaves nothing behind.
        guide.Until(() => guide.IsOpen<HookRewardDialog>(), 20);
        guide.Picture("Away");
        guide.Tap("收下");
        guide.ExpectGreeting<SignInDialog>();
        if (App.Television)
            guide.Back();
        else
        {
            guide.Seconds(1.5f); // What has just opened by itself ignores presses beside it.
            guide.TapAt(.3f, .95f); // The entry of the heroes is dark and stays closed.
        }
        guide.Expect<NoticeDialog>();
        guide.Back();

        guide.Screen("Stages", () => GetWayCampaignListDialog.Show(Client.Item[30300]!.GetWayInfo.DroppedCampaigns));
        guide.Tap("芦花滩");
        guide.Expect<AdventureWorldBoard>();
        guide.BackToCity();
        guide.Screen("Poem", AdventurePoemDialog.Show, AdventurePoemDialog.Close, 9);
    }

    /// <summary>Who has only watched for a while sees no controls, but the next key or touch does what it always does.</summary>
    static void Watch(Guide guide)
    {
        var team = guide.Find("team");
        var place = Sight.AreaOf(team).Center;
        if (App.Television)
            FocusManager.Ins.Focus(team.Get<FocusItem>());
        guide.Until(() => QuietPage.IsQuiet, 20);
        guide.Seconds(1);
        if (App.Television)
            guide.Strike(Key.Return);
        else
            guide.Press(place);
        guide.Expect<FightPrepareBoard>();
        guide.Back();
        guide.Expect<AdventurePlayBoard>();
    }

    static void Boxes(Guide guide)
    {
        guide.RefuseNext("Campaign.UseOnlineProgressBox");
        guide.Tap("chest");
        guide.Expect(() => Client.Campaign.BoxCount == 1);
        guide.Tap("chest");
        guide.CloseRewards();
        guide.Tap("chest");
        guide.Expect<CommonRuleDialog>();
        guide.Picture("BoxRule");
        guide.Back();
    }

    static void Gifts(Guide guide)
    {
        guide.Tap("onlineGifts");
        guide.Picture("Unfolded");
        guide.Tap("清单");
        guide.Expect<OnlineRewardDialog>();
        guide.Picture("Gifts");
        guide.Back();
        guide.Tap(guide.Cell<OnlineRewardItem>(box => !box.goEffect.Active));
        guide.ExpectMessage("等时间到了");
        guide.Back();
        guide.SkipHours(1);
        guide.ExpectGreeting<HookRewardDialog>();
        guide.Tap("收下");
        for (var left = Client.Campaign.GetRewardInfoList().Count; left > 0; left--)
        {
            guide.Tap("待领取");
            guide.CloseRewards();
        }
        guide.Expect(() => Client.Campaign.GetRewardInfoList().TrueForAll(box => box.State == RewardState.Doing));
    }

    static void Drop(Guide guide)
    {
        var drop = Client.Campaign.GetNowHookCampaign()!.Data.DropItems[0];
        var had = drop.Item.NowAmount;
        guide.Until(() => !GameManager.ins.NotInBattle, seconds: 30); // Marching heroes leave the box behind.
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_RandomDropReward, drop.Item.ID, drop.Max);
        guide.Picture("Drop");
        // A box that leaves the picture with the field comes back elsewhere, perhaps just when it is tapped.
        for (var tries = 0; tries < 3 && drop.Item.NowAmount == had; tries++)
        {
            guide.Tap(guide.Cell<DropRewardBox>(_ => true));
            guide.Seconds(1);
        }
        guide.Expect(drop.Item.NowAmount > had);
        guide.Seconds(3);

        // Untouched it vanishes.
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_RandomDropReward, drop.Item.ID, drop.Max);
        guide.Until(() => !Scenes.FindAll<DropRewardBox>().Exists(box => box.Object.ActiveInTree), 90);
    }

    static void SpeedUp(Guide guide)
    {
        guide.Tap("加速");
        guide.Expect<UseSpeedUpDialog>();
        guide.Tap("最大");
        guide.ExpectMessage("提升VIP等级");
        guide.Tap("取消");
        guide.Tap("less");
        guide.Picture("SpeedUp");
        guide.Cover();
        guide.Tap("使用");
        guide.Expect<HookRewardDialog>();
        guide.Picture("SpeedUpReward");
        guide.Tap("收下");
        Settings.TakeLevelReward(guide);
        guide.ExpectEqual(1, Client.Campaign.RemainSpeedUpTimes);
    }

    static void AdventureValue(Guide guide)
    {
        var had = Client.Me.AdventureValue.NowValue;
        guide.Tap("buyValue");
        guide.Expect<BuyAdvValueDialog>();
        guide.Picture("BuyValue");
        guide.Tap("购买");
        guide.ExpectMessage("购买成功");
        guide.Expect(Client.Me.AdventureValue.NowValue >= had + 20);
    }
}
