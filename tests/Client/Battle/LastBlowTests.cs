using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees when a fight ends.</summary>
public class LastBlowTests
{
    /// <summary>In these trials the last demon falls beside the court, or at one side of the picture.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void Whoever_falls_last_is_seen_alone_with_his_slayer_and_then_all_heroes(int seed, bool television)
    {
        const float seen = .85f, whole = 3.5f, aside = .4f, closeUp = 1.2f;
        App.Television = television;
        using var fight = new CampaignFight((ulong)seed);
        fight.EnterTrial(2023);
        var layers = Layers();
        while (!GameManager.ins.IsEnding)
            Pass(1 / 60f);
        var (looks, faults, near) = (0, new List<string>(), 0f);
        for (var start = Time.RealNow; Time.RealNow < start + whole; GameLoop.RunFrame(1 / 60f))
        {
            var view = Camera.Main!;
            near += FightFraming.ShowsWinners ? Time.RealDelta : 0;
            if (near is > 0 and < closeUp) // Of whoever has decided the fight.
                continue;
            var shown = Party.Heroes(alive: true).Where(hero => (view.Mask & 1 << hero.characterRenderer.MainRenderer!.Object.Layer) != 0).ToList();
            if (shown.Count != (FightFraming.ShowsWinners ? Party.Heroes(alive: true).Count : 1))
                faults.Add($"{shown.Count} heroes are seen after {Time.RealNow - start:0.00} s");
            faults.AddRange(shown
                .Where(hero => view.Excess(hero.characterRenderer.Standing, .6f) != 0 || view.WorldToViewport(hero.characterRenderer.Standing).Y < 0)
                .Select(hero => $"{hero.Object.Name} is cut off after {Time.RealNow - start:0.00} s"));
            if (Time.RealNow > start + seen || DeathAnimation.All.Find(static body => body.Character!.characterRenderer.FallsLast) is not { } fallen)
                continue;
            looks++;
            if (fallen.Character!.characterHealth.HasFaded)
                faults.Add($"{fallen.Object.Name} has faded after {Time.RealNow - start:0.00} s");
            var middle = view.WorldToViewport(fallen.Character.characterSkill.mountPointsDic[MountPointType.Body].Position).X;
            if (MathF.Abs(middle - .5f) > aside)
                faults.Add($"{fallen.Object.Name} is at {middle:0.00} after {Time.RealNow - start:0.00} s");
        }
        Assert.InRange(looks, 30, int.MaxValue);
        Assert.Empty(faults);
        Assert.Equal(layers, Layers()); // Or the next great skill would be filmed without its caster.

        static List<int> Layers() => [.. Party.Heroes(alive: true).Select(static hero => hero.characterRenderer.MainRenderer!.Object.Layer)];
    }

    [Fact]
    public void A_trial_ends_with_the_fall_of_its_great_demon_also_when_a_servant_has_outlived_him()
    {
        using var fight = new CampaignFight();
        fight.EnterTrial(2023);
        var trial = GameModeTrial.Ins!;
        while (!trial.IsLastWave || trial.State != CampaignGameState.Fight)
            Pass(.1f);
        foreach (var enemy in trial.WaveEnemies)
            enemy.characterHealth.isNeverHurt = true; // Else the heroes would win too soon.
        Pass(1.5f);
        var demon = trial.WaveEnemies.Find(static enemy => enemy.Object.Get<BossRage>())!;
        demon.characterHealth.Suicide();
        Pass(1.5f);
        Assert.False(GameManager.ins.IsEnding);
        foreach (var servant in trial.WaveEnemies)
            servant.characterHealth.Suicide();
        for (var end = Time.RealNow + .3f; Time.RealNow < end;)
            GameLoop.RunFrame(1 / 60f);
        Assert.Same(demon, trial.WaveEnemies.Find(static enemy => enemy.characterRenderer.FallsLast));
        Assert.False(demon.characterHealth.HasFaded);
    }

    [Fact]
    public void The_fallen_join_the_picture_of_the_winners_and_stay_fallen_for_the_fight()
    {
        using var fight = new CampaignFight();
        fight.EnterTrial(2023);
        Hero.HeroList[2]!.characterHealth.Suicide();
        Pass(1);
        GameManager.ins.GameWin(null);
        for (var end = Time.RealNow + 5; !FightFraming.ShowsWinners && Time.RealNow < end;)
            GameLoop.RunFrame(1 / 60f);
        Assert.Equal(5, CharacterManager.Fighters.Count(static fighter => fighter.characterRenderer.IsOurs));
        Assert.Equal(4, Party.Heroes(alive: true).Count);
        // A blow from before may reach them.
        Assert.All(CharacterManager.Fighters, static fighter => GameFormula.CalcHitRate(Hero.HeroList[0]!, fighter, out _));
    }
}
