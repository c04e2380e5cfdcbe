using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees when a fight ends.</summary>
public class LastBlowTests
{
    static List<CharacterRenderer> Ours => [.. FightShow.Ins.Director.Cast.Where(static actor => actor.Body && actor.IsOurs).Select(static actor => actor.Body)];

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void Whoever_falls_last_is_seen_alone_with_his_slayer_and_then_all_heroes(int seed, bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight((ulong)seed);
        fight.EnterTrial(2023);
        for (var end = Time.Now + 170; !GameManager.ins.IsEnding; Pass(1 / 60f))
            Assert.True(Time.Now < end, "The trial doesn't end");
        var (alone, all) = (0, 0);
        for (var end = Time.RealNow + 6; Time.RealNow < end && all < 30; GameLoop.RunFrame(1 / 60f))
        {
            var seen = Ours.FindAll(static body => !body.IsUnseen);
            alone += seen.Count == 1 ? 1 : 0;
            all += alone > 0 && seen.Count == 5 ? 1 : 0;
            Assert.All(seen, body => Assert.True(Camera.Main!.WorldToViewport(body.Face.Position) is { X: > 0 and < 1, Y: > 0 and < 1 } || seen.Count == 5));
        }
        Assert.InRange(alone, 20, 300);
        Assert.Equal(30, all);
    }

    [Fact]
    public void The_fallen_join_the_picture_of_the_winners_and_stay_fallen_for_the_fight()
    {
        using var fight = new CampaignFight();
        fight.EnterTrial(2023);
        Hero.HeroList[2]!.characterHealth.Suicide();
        Pass(1);
        GameManager.ins.GameWin(null);
        for (var end = Time.RealNow + 1; Time.RealNow < end;)
            GameLoop.RunFrame(1 / 60f);
        Assert.Equal(5, Ours.Count(static body => body.characterHealth.isAlive));
        Assert.Equal(4, Party.Heroes(alive: true).Count);
        Assert.Equal(4, CharacterManager.Fighters.Count(static fighter => fighter.characterRenderer.IsOurs));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Petals_fall_on_heroes_who_have_won_and_on_no_demon(bool isWon)
    {
        using var fight = new CampaignFight();
        fight.EnterTrial(2023);
        while (FightShow.Ins.Now is not { IsBlow: true })
            GameLoop.RunFrame(1 / 60f);
        if (isWon)
            GameManager.ins.GameWin(null);
        else
            Party.KillAll(Hero.HeroList);
        while (FightShow.Ins.Now is not { Kind: BeatKind.Victory })
            GameLoop.RunFrame(1 / 60f);
        Assert.Equal(isWon, FightShow.Ins.Now.Striker.IsOurs);
        Assert.Equal(isWon, Scenes.FindObject("petals") is { });
    }

    /// <summary>The heroes fight on and fall when the time of a trial is up.</summary>
    [Fact]
    public void Nothing_takes_the_place_of_those_who_have_won()
    {
        using var fight = new CampaignFight();
        fight.EnterTrial(2023);
        while (FightShow.Ins.Now is not { IsBlow: true })
            GameLoop.RunFrame(1 / 60f);
        GameManager.ins.gameModeBase.GameFail();
        while (FightShow.Ins.Now is not { Kind: BeatKind.Victory })
            GameLoop.RunFrame(1 / 60f);
        Pass(1);
        Party.KillAll(Hero.HeroList);
        Pass(1);
        Assert.Equal(BeatKind.Victory, FightShow.Ins.Now.Kind);
    }
}
