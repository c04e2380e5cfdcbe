using GameClient;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack.Socket;

namespace Tests;

public sealed class SystemTests : ClientTest
{
    readonly SmallDatabase tables = new("""
        create table Misc (Key text, Value text);
        insert into Misc values ('DaytimeLine', '4'), ('Game.Critical', '1.5'), ('Gem', '30|60');
        """);

    static ModSystem System => Client.System;

    public SystemTests()
    {
        Client.Network.NowServer = new() { UUID = "12", URL = "ws://127.0.0.1:9" };
        Client.Login.Info.UserID = 7;
        Client.DataPack.InitPack();
        System.InitData(tables.Access);
    }

    /// <summary>Sets the game's clock.</summary>
    static void SetClock(string time) => System.timeOffset += DateTime.Parse(time).ToTimeStamp() - System.NowTimeStamp;

    static void TellTime(string time) => AnswerTime($"[0,[{At(time)}]]");

    static void AnswerTime(string answer)
    {
        var pack = Client.DataPack.FindPack(pack => pack is { M: "System", A: "TimeStamp" })!;
        WebSocketPack.Ins.Take(pack);
        pack.SetNetMsg(answer);
        pack.InvokeCallback();
    }

    static long At(string time) => DateTime.Parse(time).ToTimeStamp();

    [Fact]
    public void The_day_ends_at_its_hour_and_takes_its_counters_along()
    {
        var days = 0;
        Client.EventMgr.AddListener(EventEnum.System_OverDay, (_, _) => days++);
        SetClock("2030-05-01 03:00");
        System.InitInfo(JObject.Parse($"{{'Today':{{'LoginTime':{At("2030-05-01 02:59:59")},'BuyStamina':3,'DailyTask':{{'Stat':{{'A':1}}}}}}}}"));
        Assert.Equal((3, 1), (System.DailyValue["BuyStamina"].OptInt(0), System.DailyValue["DailyTask"]["Stat"]["A"].OptInt(0)));
        Client.modulesList.Clear();
        Client.Inited = true;
        Seconds(5);
        Assert.Equal(0, days);

        // After a jump of the clock only the server knows whether the day is over.
        SetClock("2030-05-01 04:00");
        Seconds(5);
        TellTime("2030-05-01 03:59:20");
        Seconds(5);
        Assert.Equal(0, days);
        SetClock("2030-05-01 04:00");
        Seconds(5);
        TellTime("2030-05-01 04:00");
        Seconds(5);
        Assert.Equal(1, days);
        Assert.Equal("""{"DailyTask":{"Stat":{},"Reward":{}}}""", System.DailyValue.ToString());

        SetClock("2030-05-02 03:59:30");
        System.CheckDaytime();
        Assert.Equal(1, days);
        SetClock("2030-05-02 04:00");
        System.CheckDaytime();
        SetClock("2030-05-02 03:59:50"); // The server's answer was late.
        System.CheckDaytime();
        Assert.Equal(2, days);
    }

    [Fact]
    public void Counters_of_yesterday_are_not_sent()
    {
        System.InitInfo(new JObject());
        foreach (var action in (string[])["SetDailyTaskStat", "SetTaskStat"])
            Client.DataPack.AddPack(new() { M = "Task", A = action });
        System.timeOffset += 25 * 3600;
        System.CheckDaytime();
        Assert.Equal("SetTaskStat", Client.DataPack.FindPack(pack => pack.M == "Task")!.A);
    }

    [Fact]
    public void The_clock_is_the_servers()
    {
        var results = new List<bool>();
        System.SyncTime(results.Add);
        AnswerTime("[1,[1,'no','no']]");
        Assert.InRange(App.Clock.GetUtcNow().ToUnixTimeSeconds() - System.NowTimeStamp, 0, 5);

        System.SyncTime(results.Add);
        TellTime("2030-05-01 12:00");
        System.SyncTime(results.Add);
        AnswerTime($"[0,[{long.MinValue}]]");
        Assert.InRange(System.NowTimeStamp - At("2030-05-01 12:00"), 0, 5);
        Assert.Equal([false, true, true], results);
        Assert.EndsWith("/cache/12_7/", CacheFile.RootDir);
    }

    [Theory]
    [InlineData("2030-05-05 23:59:30", 6 * 86400 + 86370)] // A Sunday.
    [InlineData("2030-05-06 00:00:00", 0)]
    public void Weeks_begin_on_Monday(string time, int seconds)
    {
        SetClock(time);
        Assert.InRange(System.TicksSiceWeek, seconds, seconds + 5);
        Assert.Equal(At(time) - seconds, System.WeekStart);
        Assert.Equal((2030, 5), (System.CurrentYear, System.CurrentMonth));
    }

    [Theory]
    [InlineData("2030-05-06 03:59:59", "2030-05-05", 7, 0)]
    [InlineData("2030-05-06 04:00:00", "2030-05-06", 1, 1)]
    [InlineData("2030-05-13 03:59:59", "2030-05-12", 7, 1)]
    public void Client_and_server_mean_the_same_day(string time, string date, int weekday, int weeksLater)
    {
        var day = new GameDay(At(time));
        var server = new Server.Game.GameDay(At(time), 4);
        Assert.Equal((DateTime.Parse(date), weekday, weeksLater), (day.Date, day.Weekday, day.Week - new GameDay(At("2030-05-05 12:00")).Week));
        Assert.Equal((day.Start, day.Date, day.Weekday, day.Week), (server.Start, server.Date, server.Weekday, server.Week));
        Assert.Equal((At(date + " 04:00"), At("2030-05-06 00:00")), (day.Start, Server.Game.GameDay.OfCalendar(At("2030-05-12 23:00")).WeekStart));
    }

    [Fact]
    public void Tuning_values_are_read_as_the_type_asked_for()
    {
        Assert.Equal((4, 1.5f, "30|60"), (System.GetMiscValue<int>("DaytimeLine"), System.GetMiscValue<float>("Game.Critical"), System.GetMiscValue<string>("Gem")));
        Assert.Equal("", System.GetMiscValue("Nothing"));
        Assert.Equal(0, System.GetMiscValue<int>("Game.Critical"));
        Assert.Equal("MiscValue: Game.Critical not found!", TakeError());
    }

    public override void Dispose()
    {
        tables.Dispose();
        base.Dispose();
    }
}
