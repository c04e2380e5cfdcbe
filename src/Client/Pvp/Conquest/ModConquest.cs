namespace GameClient;

/// <summary>The conquest: a tower of stages, each held by another player's team. Wounds on both sides last until the tower is reset.</summary>
public class ModConquest : ClientModule
{
    public readonly NotifyMark NotifyMark = new();
    public TeamInfo Team = new();

    /// <summary>The lost share of life by hero id: 0 is untouched, 1 is dead.</summary>
    readonly Dictionary<int, float> herosDamage = [];
    readonly Dictionary<int, ConquestData> conquestDataList = [];
    readonly OrderedDictionary<int, ConquestInfo> conquestInfoList = [];
    bool inited;

    public int ConquestCount => conquestDataList.Count;

    /// <summary>The factor on what a potion heals in a conquest battle.</summary>
    public float HeroRecoverHealthRatio => Client.System.GetMiscValue<float>("Immortality.recover");

    public int HeroRequireLevel => Client.System.GetMiscValue<int>("Conquest.HeroRequireLevel");

    public int ResetLimit => Client.Me.VIPLevel.Data.LimitResetConquest;

    public int TodayResetTimes
    {
        get => Client.System.DailyValue["ConquestTimes"].OptInt(0);
        set => Client.System.DailyValue["ConquestTimes"] = value;
    }

    public int RemainResetTimes => ResetLimit - TodayResetTimes;

    /// <summary>The number of the highest stage that has been fetched, or 0.</summary>
    public int HighestStage => conquestInfoList.Keys.DefaultIfEmpty().Max();

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Conquest")!;

    /// <summary>Returns the stage at which the player stands, or null when the next one has to be fetched.</summary>
    public ConquestInfo? GetConquest() => conquestInfoList.Values.FirstOrDefault(stage => stage.State != ConquestState.Rewarded || stage.IsLast);

    public void GetConquest(int id, Action<bool, ConquestInfo?> onDone) => onDone(conquestInfoList.TryGetValue(id, out var stage), stage);

    public ConquestData? GetConquestData(int id) => conquestDataList.GetValueOrDefault(id);

    public float GetHeroDamage(int heroID) => herosDamage.GetValueOrDefault(heroID);
    public void SetHeroDamage(int heroID, float dam) => herosDamage[heroID] = dam;
    public float GetHeroLife(int heroID) => 1 - GetHeroDamage(heroID);
    public void SetHeroLife(int heroID, float life) => SetHeroDamage(heroID, 1 - life);

    public float GetEnemyDamage(int heroID) => GetConquest()?.EnemyPlayer?.GetDamage(heroID) ?? 0;
    public void SetEnemyDamage(int heroID, float dam) => GetConquest()?.EnemyPlayer?.SetDamage(heroID, dam);
    public float GetEnemyLife(int heroID) => 1 - GetEnemyDamage(heroID);
    public void SetEnemyLife(int heroID, float life) => SetEnemyDamage(heroID, 1 - life);

    /// <summary>Returns [hero id, damage] for each slot of the team, or null for an empty one.</summary>
    public JArray GetTeamDamage() =>
        JArray.From(Team.Heros, hero => hero == null ? null : new JArray { hero.Data.ID, GetHeroDamage(hero.Data.ID) });

    public List<HeroInfo> GetAvailableHeros(bool isAlive) =>
        Client.Me.GetMyHeros().FindAll(hero => hero.Level >= HeroRequireLevel && (!isAlive || hero.ConquestLife > 0));

    /// <summary>Drops the fallen from the team for good and returns a copy of it.</summary>
    public TeamInfo GetBattleTeam()
    {
        Team.Heros.RemoveAll(hero => hero == null || GetHeroDamage(hero.Data.ID) >= 1);
        Team.EnsureAmount();
        return new(Team);
    }

    public void SetTeam(TeamInfo? team) => team?.ApplyTo(Team);

    /// <summary>Asks the server only once after each login and reset.</summary>
    public void RefreshInfo(Action<bool>? onDone)
    {
        if (inited)
        {
            onDone?.Invoke(true);
            return;
        }
        Client.DataPack.Request("Conquest", "GetState", null, reply =>
        {
            foreach (var wound in reply[0].OptArray())
                SetHeroDamage(wound[0].AsInt(), wound[1].AsFloat());
            Store(reply[1]);
            inited = true;
        }, onDone);
    }

    public void ResetConquest(Action<bool>? onDone)
    {
        var count = Client.System.OnlyToday<int>(times => TodayResetTimes = times);
        Client.DataPack.Request("Conquest", "ResetConquest", null, reply =>
        {
            ResetInfo();
            count(reply[0].AsInt());
            Store(reply[1]);
            Client.EventMgr.SendEvent(EventEnum.Game_Conquest_ResetCD);
        }, onDone);
    }

    /// <param name="onDone">Not called when the server refuses.</param>
    public void GetNextConquest(int id, Action<bool, ConquestInfo?> onDone)
    {
        if (id > ConquestCount)
            onDone(false, null);
        else
            GetNeighbour("GetNextConquest", id, id + 1, onDone);
    }

    /// <param name="onDone">Not called when the server refuses.</param>
    public void GetPrevConquest(int id, Action<bool, ConquestInfo?> onDone)
    {
        if (id < 0)
            onDone(false, null);
        else
            GetNeighbour("GetPrevConquest", id, id - 1, onDone);
    }

    void GetNeighbour(string action, int id, int neighbour, Action<bool, ConquestInfo?> onDone)
    {
        if (conquestInfoList.TryGetValue(neighbour, out var stage))
            onDone(true, stage);
        else
            Client.DataPack.Request("Conquest", action, [id], reply => onDone(true, Store(reply[0])));
    }

    ConquestInfo Store(JToken json)
    {
        var stage = new ConquestInfo(json.AsObject());
        return conquestInfoList[stage.Data.MapID] = stage;
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        db.Read("Conquest", conquestDataList, row => new(row));
    }

    public override void OnHeroGone(HeroInfo hero)
    {
        Team.RemoveHero(hero);
        herosDamage.Remove(hero.Data.ID);
    }

    public override void ResetInfo()
    {
        inited = false;
        Team = new();
        herosDamage.Clear();
        conquestInfoList.Clear();
    }
}
