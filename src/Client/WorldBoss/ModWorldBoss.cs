namespace GameClient;

/// <summary>The world boss: its definitions, the weekly timetable of its fields and the player's team.</summary>
public class ModWorldBoss : ModBoss
{
    const string DamagePush = "WorldBoss.OnDamage";
    const string RankingPush = "WorldBoss.OnRankingChange";
    const string LeaderPush = "WorldBoss.OnLeaderChange";
    const int LetterDelay = 60;

    readonly Dictionary<int, WorldBossData> bossList = [];
    readonly Dictionary<int, WorldBossInfo> fieldList = [];

    /// <summary>The field that opens earliest in the week.</summary>
    public WorldBossInfo? FirstField { get; private set; }

    public WorldBossInfo? this[int id] => fieldList.GetValueOrDefault(id);

    public override int HeroReviveCD => Client.System.GetMiscValue<int>("WorldBoss.HeroReviveCD");
    public override int HeroGodTime => Client.System.GetMiscValue<int>("WorldBoss.HeroGodTime");
    public override int TeamReviveCD => Client.System.GetMiscValue<int>("WorldBoss.TeamReviveCD");
    public override int BossFaintTime => Client.System.GetMiscValue<int>("WorldBoss.BossFaintTime");
    public override string MatchRule => "WorldBoss";

    public override SystemFunc GetFunc() => Client.FuncMgr.GetFunc("WorldBoss")!;

    public WorldBossData? GetBoss(int id) => bossList.GetValueOrDefault(id);

    /// <summary>Returns the field that is open, or else the next one to open.</summary>
    public WorldBossInfo? GetCurrentField()
    {
        var now = Client.System.TicksSiceWeek;
        for (var field = FirstField; field != null; field = field.NextField)
            if (field.CloseTime > now)
                return field;
        return FirstField;
    }

    /// <summary>Returns the field that opens on the game's day, or else the next one. Its results are shown until that day ends.</summary>
    public WorldBossInfo? GetTodaysField() => fieldList.Values.FirstOrDefault(field => field.OpenDate == Client.System.Day.Weekday) ?? GetCurrentField();

    public override void GetTeam(Action<bool>? onDone)
    {
        if (Team != null)
            onDone?.Invoke(true);
        else
            Client.DataPack.Request("WorldBoss", "GetTeam", null, reply => (Team ??= NewTeam()).LoadHero(reply[0].AsArray()), onDone);
    }

    public override void SetTeam(TeamInfo team, Action<bool>? onDone) =>
        Client.DataPack.Request("WorldBoss", "SetTeam", [JArray.From(team.GetIDList(), id => id)], _ => team.ApplyTo(Team ??= NewTeam()), onDone);

    static TeamInfo NewTeam() => new() { HerosLimit = 0 };

    public override void InitData(DbAccess db)
    {
        db.Read("WorldBoss", bossList, row => new(row));
        db.Read("WorldBossField", fieldList, row => new(row));
        foreach (var row in db.Rows("WorldBossBuff"))
        {
            var buff = (BossBuff)Client.Item[row.GetValue<int>("ID")]!;
            buff.InitData(row);
            buffList[buff.ID] = buff;
        }
        foreach (var row in db.Rows("WorldBossReward"))
            bossList[row.GetValue<int>("ID")].AddReward(row);
        ResolveFieldTimeLine();

        Client.DataPack.RegisterRPC(DamagePush, args => this[args[0].AsInt()]?.OnDamageChange(args));
        Client.DataPack.RegisterRPC(RankingPush, args => this[args[0].AsInt()]?.OnRankingChange(args));
        Client.DataPack.RegisterRPC(LeaderPush, args => this[args[0].AsInt()]?.OnLeaderChange(args));
    }

    public override void InitInfo(JObject json) => AwaitLetter();

    /// <summary>The rewards of a field come by letter once it has closed and its last fights have ended.</summary>
    void AwaitLetter()
    {
        if (GetCurrentField() is not { } field)
            return;
        var left = field.CloseTime - Client.System.TicksSiceWeek;
        Client.Timer.AddWait(Client.System.NowTimeStamp + (left > 0 ? left : left + WorldBossInfo.Week) + LetterDelay, () =>
        {
            Client.Mailbox.CheckNewMail(null);
            AwaitLetter();
        });
    }

    void ResolveFieldTimeLine()
    {
        var fields = fieldList.Values.OrderBy(field => field.OpenTime).ToList();
        foreach (var (i, field) in fields.Index())
        {
            field.PrevField = fields.ElementAtOrDefault(i - 1);
            field.NextField = fields.ElementAtOrDefault(i + 1);
        }
        FirstField = fields.FirstOrDefault();
    }

    /// <summary>Lets a fallen team wait from now on when a clock that was ahead had dated the fall.</summary>
    public override void OnClockSet()
    {
        foreach (var field in fieldList.Values)
            field.DeadTime = Math.Min(field.DeadTime, Client.System.NowTimeStamp);
    }

    public override void ResetInfo()
    {
        Team = null;
        foreach (var field in fieldList.Values)
            field.ResetInfo();
    }
}
