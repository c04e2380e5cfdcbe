/*
 * Checks the game's calendar, which runs in UTC+8 whatever the machine's zone, and the timers that
 * advance with frames.
 */
using GameClient;
using Tz4;

namespace Tests;

public class ClockTests : ClientTest
{
    const long Midnight = 1699977600; // 2023-11-14 16:00 UTC, when Wednesday the 15th begins in UTC+8.

    [Theory]
    [InlineData(Midnight - 1, "2023-11-14 23:59:59", 2, Midnight - 86400)]
    [InlineData(Midnight, "2023-11-15 00:00:00", 3, Midnight)]
    [InlineData(1700000000, "2023-11-15 06:13:20", 3, Midnight)]
    [InlineData(Midnight + 86399, "2023-11-15 23:59:59", 3, Midnight)]
    [InlineData(Midnight + 5 * 86400 - 1, "2023-11-19 23:59:59", 7, Midnight + 4 * 86400)]
    [InlineData(Midnight + 5 * 86400, "2023-11-20 00:00:00", 1, Midnight + 5 * 86400)]
    [InlineData(0, "1970-01-01 08:00:00", 4, -8 * 3600)]
    public void Game_dates(long timestamp, string date, int weekday, long dayStart)
    {
        // Weekdays count from Monday as 1 to Sunday as 7. Timestamp 0 is already 08:00 in UTC+8,
        // so its day starts at -28800.
        var read = DateTimeExt.ToDateTime(timestamp);

        Assert.Equal(date, read.ToString("yyyy-MM-dd HH:mm:ss"));
        Assert.Equal(timestamp, read.ToTimeStamp());
        Assert.Equal(weekday, read.GetDayOfWeek());
        Assert.Equal(dayStart, DateTimeExt.GetDayStart(timestamp));
    }

    /// <summary>
    /// 90061 is 86400 + 3600 + 60 + 1, one of each unit. Units that are zero are left out, so 0
    /// seconds give an empty text.
    /// </summary>
    [Theory]
    [InlineData(90061, "1天1小时1分钟1秒")]
    [InlineData(3600, "1小时")]
    [InlineData(0, "")]
    public void Durations(long seconds, string text) => Assert.Equal(text, DateTimeExt.toDayHourMinSceStr(seconds));

    [Theory]
    [InlineData("20:30", 20 * 3600 + 30 * 60)]
    [InlineData("0:05:59", 5 * 60)]
    public void Times_of_today(string text, long seconds)
    {
        // Seconds in the text are dropped: "0:05:59" counts as 300 seconds after the day's start.
        Assert.Equal(DateTimeExt.GetDayStart(App.Clock.GetUtcNow().ToUnixTimeSeconds()) + seconds, DateTimeExt.GetTimestampFromString(text));
    }

    [Fact]
    public void A_cooldown_runs_in_scene_time()
    {
        var timer = new CDTimer(5, isCoolingDownAtTheBegining: false);
        Assert.False(timer.IsCoolingDown());

        timer.EnterCoolingDown();
        // Eight frames of .25 take 2 of the 5 seconds and leave 3; the twelve that follow bring
        // the sum to exactly 5, where the cooldown is over.
        Frames(8, .25f);
        Assert.True(timer.IsCoolingDown());
        Assert.Equal(3, timer.RemainingCoolingDownTime(), 1e-4);

        Frames(12, .25f);
        Assert.False(timer.IsCoolingDown());
    }

    [Fact]
    public void An_even_blend_stops_at_its_end()
    {
        var timer = 0f;
        // Sets the frame time that each UniformLerp call adds to the timer. The fourth call
        // reaches 1 of 2 seconds, so 10 * 1 / 2 = 5; later calls run past 2 and stay at 10.
        Frames(1, .25f);
        for (var i = 0; i < 3; i++)
            QarnUtility.MathUtility.UniformLerp(0f, 10, ref timer, 2);
        Assert.Equal(5, QarnUtility.MathUtility.UniformLerp(0f, 10, ref timer, 2));
        for (var i = 0; i < 9; i++)
            Assert.InRange(QarnUtility.MathUtility.UniformLerp(0f, 10, ref timer, 2), 5, 10);
        Assert.Equal(10, QarnUtility.MathUtility.UniformLerp(0f, 10, ref timer, 2));
    }
}
