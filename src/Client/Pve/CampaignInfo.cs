using System.Globalization;
using Game;

namespace GameClient;

/// <summary>
/// A stage of the campaign. The player's heroes always fight on in one of them, wave after wave; its boss opens the next stage.
/// </summary>
public class CampaignInfo(CampaignData data) : MapInfo(data)
{
    /// <summary>In place of the table's, until the fight is left.</summary>
    public LevelData? levelData;

    /// <summary>The stars; 0 before the first victory.</summary>
    public int ClearRank;

    /// <summary>Who comes next, from the first fight on.</summary>
    public CampaignWaveInfo? WaveInfo;
    public long LastRewardTime;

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

    /// <summary>The heroes fight on here.</summary>
    public bool IsOnHook => Client.Campaign.NowHook == ID;

    /// <summary>How strong the team is, measured by what the stage needs.</summary>
    public float WinRate => Data.BattlePoint == 0 ? 1 : Math.Clamp((float)Client.Campaign.Team.TotalBattlePoint / Data.BattlePoint, 0, 1);

    public bool CanEnter => GetEnterState() == CampaignEnterState.CanEnter;

    public CampaignEnterState GetEnterState() =>
        !Unlocked ? CampaignEnterState.Locked
        : Client.Campaign.Team.TotalBattlePoint < Data.BattlePoint ? CampaignEnterState.RequireBattlePoint
        : Client.Campaign.BoxCount < 1 || Client.Script.IsScriptRunning || Client.Campaign.IsVipAutoFightBoss ? CampaignEnterState.CanEnter
        : CampaignEnterState.NeedGetRewards;

    static void Request(string action, JArray arguments, Action<JArray>? onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("Campaign", action, arguments, onSuccess, onDone, silent);

    /// <summary>Sends the heroes here, if they are not here yet, and shows them.</summary>
    public override void StartGame(Action<bool>? onDone)
    {
        if (IsOnHook)
        {
            LoadGameScene();
            onDone?.Invoke(true);
            return;
        }
        Request("Start", [ID], reply =>
        {
            var campaign = Client.Campaign;
            campaign.NowHook = ID;
            campaign.HookTime = reply[0].AsLong();
            campaign.OnlineStartTime = reply[1].AsLong();
            campaign.CampaignStartTime = Client.System.NowTimeStamp;
            Client.Me.Gold.SetRestoreValue(Data.GoldPerMinute);
            Client.Me.Level.SetRestoreValue(Data.PlayerExpPerMinute);
            LoadGameScene();
        }, onDone);
    }

    /// <summary>Begins with the first wave.</summary>
    public void LoadGameScene()
    {
        RollWave(isFightBoss: false);
        InitEnemy();
        var game = Client.Game;
        (game.MapInfo, game.Mode, game.IsOnline) = (this, GameMode.Campaign, false);
        game.GameInfo.Team = Client.Campaign.Team;
        game.StartGame(Data.SceneName);
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Start, ID, false);
    }

    void RollWave(bool isFightBoss) => (WaveInfo ??= new(this)).InitInfo(isFightBoss);

    /// <summary>The boss is the next whom the heroes meet.</summary>
    public void FightBoss(Action<bool>? onDone) => Request("FightBoss", [ID, Client.Campaign.IsVipAutoFightBoss], reply =>
    {
        RollWave(isFightBoss: true);
        GameModeCampaign.Ins?.FightBoss(null, false);
        Client.Me.AdventureValue.SetValue(reply[0].AsInt(), reply[1].AsLong());
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_FightBoss, ID);
    }, onDone);

    /// <summary>The fight itself is up to the maze.</summary>
    public void FightMazeBoss(Action<bool>? onDone) =>
        Request("FightBoss", [ID, false], _ => Client.EventMgr.SendEvent(EventEnum.Game_Campaign_FightBoss, ID), onDone);

    /// <summary>Tells that the boss is beaten, and takes the reward.</summary>
    public override void GameWin(Action<bool>? onDone)
    {
        var stars = Client.Game.GameInfo.ClearRank;
        Request("GameWin", [ID, Math.Max(stars, 1), Client.Campaign.IsVipAutoFightBoss], reply => ApplyWin(reply, stars), onDone, silent: true);
    }

    void ApplyWin(JArray reply, int stars)
    {
        var rewards = reply[0].OptArray().ToList(pair => new RewardItemInfo(pair.AsArray()));
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        SaveTodayDropCount(Client.Game.GameInfo.Reward.DroppedItems);
        Client.Me.Level.SetValue(reply[3].AsLong(), reply[4].AsLong());
        Client.Me.Gold.SetValue(reply[5].AsLong(), reply[6].AsLong());
        Client.Me.AdventureValue.SetValue(reply[7].AsInt(), reply[8].AsLong());
        Client.Campaign.ClearLevel = ID;
        var old = ClearRank;
        SetClearRank(Math.Max(old, stars));
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Win, ID, old, ClearRank, false, false);
        Client.EventMgr.SendEvent(EventEnum.Task_Campaign, ID, stars);
    }

    /// <summary>Tells that the boss has won.</summary>
    public override void GameFail(Action<bool>? onDone) => Request("GameFail", [ID], _ =>
    {
        const int firstWall = 1003;
        RollWave(isFightBoss: false);
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Fail, ID);
        if (ID == firstWall)
            Client.EventMgr.SendEvent(EventEnum.Task_BattleFail);
    }, onDone, silent: true);

    public override void CloseGame()
    {
        levelData = null;
        base.CloseGame();
    }

    public void SetClearRank(int clearRank)
    {
        Client.Campaign.TotalRank += Math.Max(0, clearRank - ClearRank);
        ClearRank = clearRank;
    }

    static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);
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
    public void Reset() => ClearRank = 0;
}
