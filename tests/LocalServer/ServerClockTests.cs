using Server;
using Server.Game;

namespace Tests;

public sealed class ServerClockTests : GameTest
{
    /// <summary>Each number is the time in days from one visit to the next, as the machine's clock tells it.</summary>
    [Theory]
    [InlineData("a year away", 400, 1, 1)]
    [InlineData("a year away, then one evening with a clock that is two months ahead", 400, 1, 1, 60, -59)]
    [InlineData("five evenings with a clock that is a year ahead", 365, 1, 1, 1, 1, -364)]
    public void The_date_is_right_again_after(string what, params int[] days)
    {
        using var storage = new Storage(new(Directory.CreateDirectory(App.DataFolder).FullName, _ => { }));
        var clock = new ServerClock(storage, Clock);
        Assert.Equal(Clock.GetUtcNow().ToUnixTimeSeconds(), clock.Now);
        foreach (var time in days)
        {
            Clock.Skip(TimeSpan.FromDays(time));
            _ = clock.Now;
        }
        Assert.True(Clock.GetUtcNow().ToUnixTimeSeconds() == clock.Now, what);
    }
}
