using Game;

namespace GameClient;

/// <summary>
/// A campaign stage. The player's heroes always idle in one stage, fighting wave after wave; beating its boss unlocks the next.
/// </summary>
public class CampaignInfo(CampaignData data) : MapInfo(data)
{
    /// <summary>Overrides the table's level data until the fight is left.</summary>
    public LevelData? levelData;

    /// <summary>The stars; 0 before the first victory.</summary>
    public int ClearRank;

    /// <summary>The next wave; null before the first fight.</summary>
    public CampaignWaveInfo? WaveInfo;
    public long LastRewardTime;

    /// <summary>The equipment of the last victory that was not part of an automatic run.</summary>
    public List<EquipInfo> GameWinEquips = [];

    /// <summary>What that victory has brought.</summary>
    public List<RewardItemInfo> GameWinRewards = [];

    /// <summary>That victory was the first over this boss, which also brings gold and experience.</summary>
    public bool IsFirstWin;

    float progress;

    public new CampaignData Data => (CampaignData)base.Data;
    int ID => Data.MapID;

    public override LevelData? LevelData => levelData ?? base.LevelData;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get => Data.CampaignType == CampaignType.Normal ? ClearRank / 3f : progress; set => progress = Math.Clamp(value, 0, 1); }

    public CampaignInfo? PrevCampaign => Data.Chapter is { } chapter
        ? chapter.Campaigns.GetValueOrDefault(Data.Index - 1) ?? chapter.PrevChapter?.LastCampaign : null;

    public CampaignInfo? NextCampaign => Data.Chapter is { } chapter
        ? chapter.Campaigns.GetValueOrDefault(Data.Index + 1) ?? chapter.NextChapter?.FirstCampaign : null;

    public CampaignInfo? NextCanEnterCampaign
    {
        get
        {
            var next = NextCampaign;
            while (next is { CanEnter: false })
                next = next.NextCampaign;
            return next;
        }
    }

    public bool Unlocked => PrevCampaign == null || ID < Client.Campaign.ClearLevel + 2;
    public bool IsKillBoss => Client.Campaign.ClearLevel >= ID;
    public bool IsNewLevel => Unlocked && !IsKillBoss;

    /// <summary>Whether the heroes are idling in this stage.</summary>
    public bool IsOnHook => Client.Campaign.NowHook == ID;

    /// <summary>The team's power relative to the stage's requirement, from 0 to 1.</summary>
    public float WinRate => Data.BattlePoint == 0 ? 1 : Math.Clamp((float)Client.Campaign.Team.TotalBattlePoint / Data.BattlePoint, 0, 1);

    public bool CanEnter => GetEnterState() == CampaignEnterState.CanEnter;

    public CampaignEnterState GetEnterState() =>
        !Unlocked ? CampaignEnterState.Locked
        : Client.Campaign.Team.TotalBattlePoint < Data.BattlePoint ? CampaignEnterState.RequireBattlePoint
        : Client.Campaign.BoxCount < 1 || Client.Script.IsScriptRunning || Client.Campaign.IsVipAutoFightBoss ? CampaignEnterState.CanEnter
        : CampaignEnterState.NeedGetRewards;

    /// <summary>The silent requests report a fight's result, and the fight does not end without their answer.</summary>
    static void Request(string action, JArray arguments, Action<JArray>? onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("Campaign", action, arguments, onSuccess, onDone, silent, mustArrive: silent);

    /// <summary>Moves the heroes to this stage if necessary and shows the fight.</summary>
    public override void StartGame(Action<bool>? onDone)
    {
        if (IsOnHook)
        {
            LoadGameScene();
            onDone?.Invoke(true);
            return;
        }
        Request("Start", Client.MainTask.CurTaskInfo is { } task ? [ID, task.CurTaskData.ID] : [ID], reply =>
        {
            var campaign = Client.Campaign;
            campaign.NowHook = ID;
            campaign.HookTime = reply[0].AsLong();
            campaign.OnlineStartTime = reply[1].AsLong();
            campaign.CampaignStartTime = Client.System.NowTimeStamp;
            Client.Me.Gold.ChangePace(Data.GoldPerMinute, since: campaign.HookTime);
            Client.Me.Level.ChangePace(Data.PlayerExpPerMinute, since: campaign.HookTime);
            campaign.ResetMazeTime();
            LoadGameScene();
        }, onDone);
    }

    /// <summary>Begins with the first wave.</summary>
    public void LoadGameScene()
    {
        Client.Campaign.IsChallenging = false;
        RollWave(isFightBoss: false);
        InitEnemy();
        var game = Client.Game;
        game.MapInfo = this;
        game.Mode = GameMode.Campaign;
        game.IsOnline = false;
        game.GameInfo.Team = Client.Campaign.Team;
        game.StartGame(Data.SceneName);
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Start, ID, false);
    }

    void RollWave(bool isFightBoss) => (WaveInfo ??= new(this)).InitInfo(isFightBoss);

    /// <summary>Makes the boss the next wave.</summary>
    public void FightBoss(Action<bool>? onDone)
    {
        Client.Campaign.IsChallenging = true;
        Request("FightBoss", [ID, Client.Campaign.IsVipAutoFightBoss], reply =>
        {
            RollWave(isFightBoss: true);
            GameModeCampaign.Ins?.FightBoss(null, false);
            Client.BulletScreen.FightBossTimeStamp = Client.System.NowTimeStamp;
            Client.Me.AdventureValue.SetValue(reply[0].AsInt(), reply[1].AsLong());
            Client.EventMgr.SendEvent(EventEnum.Game_Campaign_FightBoss, ID);
        }, CancellingOnFailure(onDone));
    }

    /// <summary>No event ends a boss fight whose start or result the server has not accepted, so the module has to.</summary>
    static Action<bool> CancellingOnFailure(Action<bool>? onDone) => success =>
    {
        if (!success)
            Client.Campaign.CancelBossFight();
        onDone?.Invoke(success);
    };

    /// <summary>The maze runs the fight itself.</summary>
    public void FightMazeBoss(Action<bool>? onDone) =>
        Request("FightBoss", [ID, false], _ => Client.EventMgr.SendEvent(EventEnum.Game_Campaign_FightBoss, ID), onDone);

    /// <summary>Reports the boss victory and collects the reward.</summary>
    public override void GameWin(Action<bool>? onDone)
    {
        var stars = Client.Game.GameInfo.ClearRank;
        var isAuto = Client.Campaign.IsVipAutoFightBoss;
        var countDrops = Client.System.OnlyToday(() => SaveTodayDropCount(Client.Game.GameInfo.Reward.DroppedItems));
        Request("GameWin", [ID, Math.Max(stars, 1), isAuto], reply =>
        {
            countDrops();
            ApplyWin(reply, stars, isAuto);
        }, CancellingOnFailure(onDone), silent: true);
    }

    void ApplyWin(JArray reply, int stars, bool isAuto)
    {
        var rewards = RewardItemInfo.ReadRewards(reply[0].OptArray());
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        Client.Me.Level.SetValue(reply[3].AsLong(), reply[4].AsLong());
        Client.Me.Gold.SetValue(reply[5].AsLong(), reply[6].AsLong());
        Client.Me.AdventureValue.SetValue(reply[7].AsInt(), reply[8].AsLong());
        var equips = ModCampaign.TakeEquips(received: reply[9], shown: reply[10]);
        var old = ClearRank;
        if (isAuto)
        {
            Client.Campaign.GetAutoFightBossRewards(rewards);
            Client.Campaign.AutoFightBossEquips.AddRange(equips);
        }
        else
        {
            GameWinEquips = equips;
            GameWinRewards = rewards;
            IsFirstWin = old == 0;
        }
        Client.Campaign.ClearLevel = Math.Max(Client.Campaign.ClearLevel, ID);
        SetClearRank(Math.Max(old, stars));
        Client.Campaign.IsChallenging = false;
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Win, ID, old, ClearRank, false, false);
        Client.EventMgr.SendEvent(EventEnum.Task_Campaign, ID, stars);
    }

    /// <summary>Reports the defeat by the boss.</summary>
    public override void GameFail(Action<bool>? onDone) => Request("GameFail", [ID], _ =>
    {
        const int firstWall = 1003;
        RollWave(isFightBoss: false);
        Client.Campaign.IsChallenging = false;
        Client.Campaign.ResetMazeTime();
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Fail, ID);
        if (ID == firstWall)
            Client.EventMgr.SendEvent(EventEnum.Task_BattleFail);
    }, CancellingOnFailure(onDone), silent: true);

    /// <summary>Spends scrolls for what the heroes would earn here in their time. Nothing happens for an amount below 1.</summary>
    /// <param name="onDone">Gets null and no equipment when the request has failed.</param>
    public void SpeedUp(int amount, Action<bool, HookRewardInfo?, List<EquipInfo>>? onDone)
    {
        if (amount <= 0)
            return;
        HookRewardInfo? info = null;
        List<EquipInfo> equips = [];
        Request("SpeedUp", [ID, amount], reply =>
        {
            info = ApplySpeedUp(reply, amount);
            Client.EventMgr.SendEvent(EventEnum.Game_SpeedUp, ID, amount);
            equips = ModCampaign.TakeEquips(received: reply.ElementAtOrDefault(10), shown: reply.ElementAtOrDefault(11));
        }, success => onDone?.Invoke(success, info, equips));
    }

    HookRewardInfo ApplySpeedUp(JArray reply, int amount)
    {
        var ticket = Client.Item.FindItemByType(ItemType.SweepTicket)!;
        var seconds = (long)ticket.ItemParam * amount;
        ticket.SetAmount(reply[0].AsInt(), null);
        Client.Me.Level.SetValue(reply[1].AsLong(), reply[2].AsLong());
        Client.Me.Gold.SetValue(reply[3].AsLong(), reply[4].AsLong());
        Client.Me.Stamina.SetValue(reply[5].AsLong(), reply[6].AsLong());
        var rewards = reply[7].GetArray() is { } drops ? ModCampaign.MergedDrops(drops) : null;
        Client.Bag.ApplyItemAmount(reply[8].GetArray(), rewards);
        return new()
        {
            RewardList = rewards,
            CampaignId = ID,
            HookTime = seconds,
            GetExp = Data.PlayerExpPerMinute * seconds / 60,
            GetGold = Data.GoldPerMinute * seconds / 60,
            GetStamina = Data.StaminaPerMinute * seconds / 60,
        };
    }

    public override void CloseGame()
    {
        levelData = null;
        Client.Campaign.LeaveBossFight();
        base.CloseGame();
    }

    public void SetClearRank(int clearRank)
    {
        Client.Campaign.TotalRank += Math.Max(0, clearRank - ClearRank);
        ClearRank = clearRank;
    }

    static string Key(int id) => id.ToString();
    static JObject Drops => Client.System.DailyValue["CampaignDrop"].OptObject();

    /// <summary>How many pieces of an item the stage has dropped today; only soul stones are counted.</summary>
    public int GetTodayDropCount(int itemID) => Drops[Key(ID)].OptObject()[Key(itemID)].OptInt(0);

    public void SetTodayDropCount(int itemID, int count)
    {
        var drops = Drops;
        var counts = drops[Key(ID)].OptObject();
        counts[Key(itemID)] = count;
        drops[Key(ID)] = counts;
        Client.System.DailyValue["CampaignDrop"] = drops;
    }

    /// <param name="items">One entry for each piece.</param>
    public void SaveTodayDropCount(List<ItemData> items) => Count(items, 1);
    public void UnSaveTodayDropCount(List<ItemData> items) => Count(items, -1);

    void Count(List<ItemData> items, int change)
    {
        foreach (var item in items)
            if (item.ItemType == ItemType.SoulStone && GetTodayDropCount(item.ID) + change is >= 0 and var count)
                SetTodayDropCount(item.ID, count);
    }

    public void ClearTodayDropCount() => Drops.Remove(Key(ID));

    /// <param name="json">The player's state of this stage.</param>
    public void Init(JObject json) => ClearRank = json["ClearRank"].AsInt();

    public void Reset()
    {
        ClearRank = 0;
        GameWinEquips = [];
        GameWinRewards = [];
        IsFirstWin = false;
    }
}
