using Game;
using GameClient;

namespace Benchmarks;

/// <summary>What usual teams deal to the world boss and how long they last, when the field opens and when the boss has grown in full.</summary>
sealed class WorldBossLives : IBenchmark
{
    const int TeamsPerLevel = 7;
    const int LongestLife = 600;
    const float Step = 1 / 30f;

    /// <summary>The damage a second is measured over this time, before most heroes have fallen.</summary>
    const int OpeningSeconds = 30;

    /// <summary>From the level at which the boss opens to the player.</summary>
    static readonly (int Level, int Damage)[] intended = [(50, 9000), (60, 10900), (100, 24000)];

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        BossSceneSelecter.SetBossCGReaded();
        var field = Client.WorldBoss.FirstField!;
        field.SetOpenTime(1, 0, 0);
        field.SetCloseTime(9, 0, 0);
        foreach (var (level, damage) in intended)
        {
            foreach (var bossLevel in (int[])[field.Data.LevelMin, field.Data.LevelMax])
            {
                field.TotalDamage = (long)((bossLevel - field.Data.LevelMin) * field.Data.Life * field.Data.UpgradeInterval);
                var lives = Enumerable.Range(0, TeamsPerLevel).Select(seed => Fight(field, level, seed)).ToList();
                var title = $"level {level} against the world boss of level {bossLevel}";
                yield return new($"{title}: seconds", UsualTeams.Spread(lives.Select(life => life.Seconds)), "30 or more");
                yield return new("… damage a second", UsualTeams.Spread(lives.Select(life => life.Damage)), $"about {damage}");
            }
        }
        client.Object.DestroyNow();
    }

    static (double Seconds, double Damage) Fight(WorldBossInfo field, int level, int seed)
    {
        RandomStream.Rules.Seed((ulong)seed);
        Client.WorldBoss.Team = UsualTeams.Make(level, seed);
        var last = GameModeFakeWorldBoss.Ins;
        field.EnterBattle();
        while (GameModeFakeWorldBoss.Ins == last || GameModeFakeWorldBoss.Ins?.MinePlayer is not { CurrentHeros.Count: > 0 })
            IdleFight.Play(Step, Step);

        var player = GameModeFakeWorldBoss.Ins.MinePlayer;
        var start = Time.Now;
        var rate = 0.0;
        while (!player.isAllMyHeroDied() && Time.Now - start < LongestLife)
        {
            IdleFight.Play(Step, Step);
            if (Time.Now - start <= OpeningSeconds)
                rate = player.TotalDamage() / (Time.Now - start);
        }
        return (Time.Now - start, rate);
    }
}
