/*
 * Plays trials by name and expects that each ends with Trial.Nothing, which stands for no loss.
 */
using Trials;

namespace Tests;

public sealed class TrialTests : GameTest
{
    [Theory]
    [InlineData("Kill", 2)]
    [InlineData("Killed-rubbish")]
    [InlineData("Copied")]
    [InlineData("Closed-one")]
    [InlineData("Closed-empty")]
    [InlineData("Clock+14d")]
    [InlineData("Clock+365d")]
    [InlineData("Clock-1d")]
    [InlineData("WebPage")]
    [InlineData("Harm-Link")]
    [InlineData("Harm-Picture")]
    [InlineData("Harm-SlowPictures")]
    public void Players_lose_nothing(string name, int times = 1)
    {
        // Names must match exactly; for an unknown one Find gives null, and the row fails at Play.
        var trial = Array.Find(Trial.All, trial => trial.Name == name)!;
        Assert.Equal(Trial.Nothing, trial.Play(times));
    }
}
