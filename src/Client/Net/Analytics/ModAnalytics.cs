/*
 * Translates the game's events into analytics reports. While enabled, the module listens to all
 * events; OnAllEvent passes them to Analytics, which filters them and guards Report, and Report
 * picks the values out of the event's parameters by position. The Report helpers build the labels
 * and hand them to AnalyticsMgr. The cause of a change is not in the event: it is read from the
 * request being applied at that moment, so events must be handled while that request is still
 * current.
 */
using GameUI;

namespace GameClient;

/// <summary>Listens to all events and reports those that matter for analytics.</summary>
public partial class ModAnalytics : ClientModule
{
    const string Unknown = "未知";

    /// <summary>
    /// Each bound is exclusive and the first match wins, so the rows must stay in ascending order.
    /// </summary>
    static readonly (long Below, string Name)[] sections =
    [
        (4, "(1-3)"), (11, "(4-10)"), (101, "(11-100)"), (1001, "(101-1k)"), (5001, "(1k-5k)"), (10001, "(5k-1w)"),
        (50001, "(1w-5w)"), (100001, "(5w-10w)"), (500001, "(10w-50w)"),
    ];

    protected override void OnCreated() => AnalyticsMgr.OnStart();
    protected override void OnEnabled() => Client.EventMgr.AddSysListener(EventEnum.AllEvent, OnAllEvent);
    protected override void OnFrame() => AnalyticsMgr.OnUpdate();
    protected override void OnDestroyed() => AnalyticsMgr.OnEnd();

    protected override void OnDisabled()
    {
        // The event manager may already be gone when the module is disabled; then there is nothing
        // to unsubscribe from.
        if (Client.EventMgr)
            Client.EventMgr.RemoveSysListener(EventEnum.AllEvent, OnAllEvent);
    }

    protected override void OnPaused(bool paused)
    {
        // A pause counts as the end of a session and the return as a new start, so one run can
        // report several of each.
        if (paused)
            AnalyticsMgr.OnEnd();
        else
            AnalyticsMgr.OnStart();
    }

    public void OnAllEvent(EventEnum eventType, object[] param)
    {
        if (Active)
            Analytics(eventType, param);
    }

    public void Analytics(EventEnum eventType, object[] param)
    {
        // Changes caused by a request whose action starts with "GM_" would distort the figures, so
        // they are left out, sign-in included.
        if (IsGMAction())
            return;
        // Sign-in is handled before the IsInited check because it comes before the player's data
        // is there. The ID goes first, since AnalyticsMgr drops the name while no account is set.
        if (eventType == EventEnum.System_Login)
        {
            AnalyticsMgr.SetAccountID($"{Client.Login.Info.UserID}");
            AnalyticsMgr.SetAccountName(Client.Login.Info.Account);
            return;
        }
        // The cases in Report read the player's data, such as Client.Me, so events before
        // initialisation are skipped.
        if (!Client.IsInited)
            return;
        try
        {
            Report(eventType, param);
        }
        catch (Exception e)
        {
            // A failing report must not disturb whoever sent the event, so the exception ends
            // here. It is logged with the parameters and reported by its type name.
            Log.Error($"[Analytics] Error! Event={eventType}, param={(param == null ? "null" : string.Join(',', param))}");
            Log.Exception(e);
            AnalyticsMgr.Event("Syetem_AnalyticsException", Param("Exception", e.GetType().Name, "EventType", $"{eventType}"));
        }
    }

    void Report(EventEnum eventType, object[] param)
    {
        // The casts rely on the order and exact types that the sender uses: a boxed int cast to
        // long throws, and the report is lost to the handler in Analytics. Events without a case
        // are ignored.
        switch (eventType)
        {
            case EventEnum.System_ClientInited:
                AnalyticsMgr.SetServer(Client.Network.NowServer!.UUID);
                AnalyticsMgr.SetLevel(Client.Me.Level);
                break;
            case EventEnum.System_OrderPaied:
                ReportRecharge(Client.IAP[(int)param[0]]!.Data);
                break;
            case EventEnum.System_ActivityPaied:
                var order = Client.IAP[(int)param[0]]!.Data;
                // The price is multiplied by the second parameter: 2 at a price of 6 is reported
                // as 12. No gems are credited here.
                AnalyticsMgr.Pay($"{order.ID}", (int)param[1] * order.Price, 0);
                break;
            case EventEnum.UI_EnterDialog:
                // A screen without a label gives null and is not reported. Level 10 itself belongs
                // to the upper group.
                if (GetDialog((UIType)param[0]) is { } dialog)
                    AnalyticsMgr.Event(Client.Me.Level < 10 ? "模块点击(<10级)" : "模块点击(>=10级)", Param("进入", dialog));
                break;
            case EventEnum.Player_LevelUp:
                AnalyticsMgr.SetLevel(Client.Me.Level);
                break;
            case EventEnum.Player_VIPLevelUp:
                AnalyticsMgr.Event("特权-等级", Param("等级", $"{Client.Me.VIPLevel.Level}"));
                break;
            case EventEnum.Player_GoldSet:
                // The parameters are the old and the new amount: 500 and then 350 give -150, which
                // ReportChange reports as 150 spent.
                ReportChange("金币", (long)param[1] - (long)param[0]);
                break;
            // A parameter of false matches no case, so nothing is reported.
            case EventEnum.Player_SignIn when (bool)param[0]:
                AnalyticsMgr.Event("签到", Param("次数", $"{Client.SignIn.SignInCount}"));
                break;
            case EventEnum.Player_TitleRob when TitleRobDict.TryGetValue((TitleRobType)param[0], out var board):
                AnalyticsMgr.Event("抢夺称号", Param(board, 1));
                break;
            case EventEnum.Game_SetTeam:
                SetTeamEvent((FightPrepareClass)param[0], (TeamInfo?)param[1]);
                break;
            case EventEnum.Game_Campaign_FightBoss:
                AnalyticsMgr.MissionStart(GetStage(param[0]));
                break;
            case EventEnum.Game_Campaign_Win:
                AnalyticsMgr.MissionComplete(GetStage(param[0]));
                break;
            case EventEnum.Game_Campaign_Fail:
                AnalyticsMgr.MissionFail(GetStage(param[0]), "打不过");
                break;
            case EventEnum.Item_AmountChange:
                // The parameters are the item's ID, the amount before and the amount after.
                ReportItem(Client.Item[(int)param[0]]!, (int)param[2] - (int)param[1]);
                break;
            case EventEnum.Bag_ExtendBags:
                AnalyticsMgr.Event("背包-格子", Param([.. GetBagInfoStr()]));
                break;
            case EventEnum.Game_Trial_Enter:
                var trial = Client.Trial[(int)param[0]]!.Data;
                AnalyticsMgr.Event("试炼", Param("进入", $"{trial.Chapter.Name}:{trial.MapName}"));
                break;
            case EventEnum.Hero_GetNewHero:
                // One new hero gives two reports: one under the common event, and one under the
                // hero's own name with the request that brought him.
                var hero = GetHero(param[0]);
                AnalyticsMgr.Event("英雄", Param("拥有", hero));
                AnalyticsMgr.Event(hero, Param("获得-途径", GetAction(), "获得-总数量", 1));
                break;
            case EventEnum.Hero_UpgradeRank:
                ReportHero("升星", param[0], param[2]);
                break;
            case EventEnum.Hero_UpgradeRating:
                ReportHero("升阶", param[0], param[2]);
                break;
            case EventEnum.Hero_UpgradeLevel:
                ReportHero("升级", param[0]);
                break;
            case EventEnum.Hero_UpgradeTalent:
                ReportHero("升天", param[0], param[3]);
                break;
            case EventEnum.Hero_ResetTalent:
                // The hero's ID is the second parameter here, unlike in the neighbouring cases.
                ReportHero("洗炼", param[1]);
                break;
            case EventEnum.Hero_WearEquipment:
                ReportHero("穿装", param[0]);
                break;
            case EventEnum.Hero_UnLockHistory:
                ReportHero("传记", param[0], param[1]);
                break;
            case EventEnum.Hero_BuySkillPoint:
                AnalyticsMgr.Event("英雄-培养", Param("购买技能点", $"{Client.Hero.SkillPoint!.TodayBuyTimes}"));
                break;
            case EventEnum.Hero_Defuse:
                // This event carries the heroes themselves rather than IDs, so no lookup among the
                // player's heroes is needed. Each hero gives one report.
                foreach (var defused in (IEnumerable<HeroInfo>)param[0])
                    AnalyticsMgr.Event("英雄", Param("分解", GetHero(defused)));
                break;
            case EventEnum.Task_CompleteMainTask:
                ReportStory((bool)param[0], (string)param[1]);
                break;
            case EventEnum.Task_GetDailyTaskReward:
                AnalyticsMgr.Event("日常-完成", Param("ID", GetTask(param[0])));
                break;
            case EventEnum.Task_GetAchieveTaskReward:
                AnalyticsMgr.Event("成就-完成", Param("ID", GetTask(param[0])));
                break;
            case EventEnum.Equip_IntensifyEquip:
                AnalyticsMgr.Event("装备-培养", Param("强化", $"等级:{param[4]}"));
                break;
            case EventEnum.Equip_DefuseEquip:
                foreach (var piece in (IEnumerable<EquipInfo>)param[0])
                    AnalyticsMgr.Event("装备-培养", Param("分解", $"品质:{piece.Grade}"));
                break;
            case EventEnum.Chest_Open:
                AnalyticsMgr.Event("天鉴-开启", Param("方式", "等待", "ID", $"{param[1]}"));
                break;
            case EventEnum.Chest_OpenNow:
                AnalyticsMgr.Event("天鉴-开启", Param("方式", "立即", "ID", $"{param[1]}"));
                break;
            case EventEnum.Task_CompoundEquip:
                AnalyticsMgr.Event("装备-培养", Param("飞升", $"{param[0]}", "总数量", param[1]));
                break;
            case EventEnum.MoneyTree_GetMoney:
                AnalyticsMgr.Event("万宝窟", Param("次数", param[0]));
                break;
            case EventEnum.Script_SetValue:
                // A script value has no separate start event, so start and completion are reported
                // together.
                AnalyticsMgr.MissionStart($"{param[0]}_{param[1]}");
                AnalyticsMgr.MissionComplete($"{param[0]}_{param[1]}");
                break;
        }
    }

    static void ReportRecharge(PayOrderData order)
    {
        AnalyticsMgr.Pay($"{order.ID}", order.Price, Gems(order.Item, order.Amount) + Gems(order.ExItem, order.ExAmount));

        // Counts an item's amount when it is gems, and 0 for another item or none: 60 gems with 6
        // extra gems give 66, while 60 gems with an extra item of another type give 60.
        static int Gems(ItemData? item, int amount) => item?.ItemType == ItemType.Gem ? amount : 0;
    }

    static void ReportStory(bool isMainTask, string id)
    {
        AnalyticsMgr.MissionComplete((isMainTask ? "主线任务_" : "支线任务_") + id);
        // Completing a main task also starts the next one and its branches. If the current task
        // still has the completed ID, the game has not moved on, and starting it again would be
        // wrong.
        if (!isMainTask || Client.MainTask.CurTaskInfo?.CurTaskData is not { } next || next.ID == id)
            return;
        AnalyticsMgr.MissionStart("主线任务_" + next.ID);
        foreach (var branch in next.BranchTaskList)
            AnalyticsMgr.MissionStart("支线任务_" + branch.CurTaskData.ID);
    }

    public static void SetTeamEvent(FightPrepareClass fightType, TeamInfo? team)
    {
        // OfType drops empty places in the team, and a null team reports nothing. Each remaining
        // hero gives one report under the label of the fight type.
        foreach (var hero in team?.Heros.OfType<HeroInfo>() ?? [])
            AnalyticsMgr.Event("英雄-上阵", Param(FormationDict.GetValueOrDefault(fightType, "其他"), GetHero(hero)));
    }

    static string GetStage(object id) => GetCampaignLevelID(Client.Campaign[(int)id]!.Data);

    /// <summary>Returns the name under which a stage is reported: "战役_01-03(1003)".</summary>
    public static string GetCampaignLevelID(CampaignData campaign)
    {
        var kind = campaign.CampaignType == CampaignType.Normal ? "战役" : "未知战役";
        // Indexes count from 0 and the name from 1: chapter index 0 and stage index 2 give
        // "01-03". The addition binds before the ??, so a stage without a chapter gets "00".
        return $"{kind}_{campaign.Chapter?.Index + 1 ?? 0:00}-{campaign.Index + 1:00}({campaign.MapID})";
    }

    static void ReportHero(string what, object id, object? now = null) =>
        AnalyticsMgr.Event("英雄-培养", Param(what, GetHero(id) + (now == null ? "" : $":{now}")));

    /// <summary>
    /// The static type picks the overload: an event parameter is an object and is taken as an ID,
    /// so a HeroInfo must be cast before it is passed.
    /// </summary>
    static string GetHero(object id) => GetHero(Client.Me.GetMyHero((int)id)!);
    static string GetHero(HeroInfo hero) => $"{hero.Data.ID}-{hero.Data.Data.Name}";

    static string GetTask(object id) => $"{id}-{Client.Task[(int)id]!.Data.Name}";

    void ReportItem(ItemData item, int change)
    {
        // Gems are the paid currency, so besides the general change they are reported as a
        // purchase when spent or a reward when gained. Other items get the general change alone.
        if (item.ItemType != ItemType.Gem)
        {
            ReportChange($"道具-{item.ID}-{item.Name}", change);
            return;
        }
        // Spent gems count as one purchase named after the request, with the gems as its price: a
        // change of -50 gives a price of 50.
        if (change <= 0)
            AnalyticsMgr.Purchase(GetAction(), 1, -change);
        else if (GetNowPackMethod() != "Pay.GetReward") // Bought gems are reported as a payment.
            AnalyticsMgr.Reward(change, GetAction());
        ReportChange("元宝", change);
    }

    /// <summary>Reports an amount that was spent or gained, and the request that caused it.</summary>
    void ReportChange(string what, long change)
    {
        // The amount is reported without its sign, which the label expresses instead. A change of
        // 0 counts as spent.
        var (way, amount) = change > 0 ? ("获得", change) : ("消耗", -change);
        // The first pair joins the request with a range, the second holds the exact amount: a
        // change of -1500 gives the request's name followed by "(1k-5k)", and 1500.
        AnalyticsMgr.Event(what, Param(way + "-途径", GetNumSection(amount, GetAction()), way + "-总数量", amount));
    }

    /// <summary>Lets scripts report an event.</summary>
    public void OnEvent(string eventID) => AnalyticsMgr.Event(eventID);

    /// <summary>Builds a map from alternating keys and values.</summary>
    public static Dictionary<string, object> Param(params object[] p)
    {
        // An odd count is logged, and the last key, having no value, is dropped by the loop: three
        // arguments give one pair. A repeated key keeps its last value.
        if (p.Length % 2 != 0)
            Log.Error("Param should be pair!");
        var map = new Dictionary<string, object>();
        for (var i = 0; i + 1 < p.Length; i += 2)
            map[$"{p[i]}"] = p[i + 1];
        return map;
    }

    /// <summary>The request whose answer is being applied, or the server's message: "Pay.GetReward".</summary>
    public static string GetNowPackMethod() => PackItem.NowInvokingPack is { } pack ? $"{pack.M}.{pack.A}" : Unknown;
    /// <summary>
    /// A request without an entry in the dictionary is reported under its raw name, such as
    /// "Pay.GetReward".
    /// </summary>
    public static string GetAction() => ActDict.GetValueOrDefault(GetNowPackMethod(), GetNowPackMethod());
    /// <summary>
    /// Outside a request the comparison with true turns null into false.
    /// </summary>
    public static bool IsGMAction() => PackItem.NowInvokingPack?.A.StartsWith("GM_", StringComparison.Ordinal) == true;

    /// <summary>Returns a screen's label, or null for a screen that is not reported.</summary>
    public static string? GetDialog(UIType type)
    {
        // The dictionary is keyed by the enum member's name, so renaming a UIType member silently
        // ends its reports unless the key changes too.
        if (type != UIType.Menu_Activity)
            return DialogDict.GetValueOrDefault($"{type}");
        // The activity screens share one UIType, so the label comes from what the board is
        // showing. Without a board there is nothing to name.
        if (!ActivityBoard.instance)
            return null;
        return ActivityBoard.instance.ShowType switch
        {
            ActivityShowType.Festival => "节日活动",
            ActivityShowType.Welfare => "限时活动",
            _ => "普通活动",
        };
    }

    /// <summary>Returns each bag's name followed by its capacity.</summary>
    public static List<string> GetBagInfoStr()
    {
        var rooms = new List<string>();
        // Bags without current data are skipped. Name and capacity are added together, which keeps
        // the list in the alternating order that Param expects.
        foreach (var bag in Client.Bag.BagDatas)
            if (bag.NowInfo is { } now)
                rooms.AddRange([bag.Name, $"{now.AllRoom}"]);
        return rooms;
    }

    public static string GetNumSection(long num, string prefix)
    {
        // With the bounds in ascending order, 3 gives "(1-3)", 4 gives "(4-10)" and 500000 gives
        // "(10w-50w)"; from 500001 on the loop finds nothing. An amount of 0 also falls into
        // "(1-3)".
        foreach (var (below, name) in sections)
            if (num < below)
                return prefix + name;
        return prefix + "(50w+)";
    }
}
