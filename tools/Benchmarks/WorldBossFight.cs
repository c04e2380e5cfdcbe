/*
 * Stages a world-boss fight in an opened client and times its frames. The team and the opening
 * hours are set before the battle is entered. The game is then stepped until the own heroes have
 * appeared, because the other players are spawned into the mode that exists by then.
 */
using Game;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>The fullest world-boss fight: five own heroes, three other players, eggs and both damage lists.</summary>
sealed class WorldBossFight : IBenchmark
{
    const float Step = 1 / 60f;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        var team = Client.WorldBoss.Team = new();
        team.SetHeros([.. Fights.Team(1053)]);
        var field = Client.WorldBoss.FirstField!;
        field.SetOpenTime(1, 0, 0);
        field.SetCloseTime(9, 0, 0);
        BossSceneSelecter.SetBossCGReaded();
        field.EnterBattle();
        while (GameModeFakeWorldBoss.Ins?.MinePlayer is not { CurrentHeros.Count: > 0 })
            IdleFight.Play(1, Step);

        var mode = GameModeFakeWorldBoss.Ins;
        mode.SpawnCharacters(JArray.From(team.Heros, hero => new JObject
        {
            ["PlayerID"] = $"1_{hero!.Data.ID}",
            ["PlayerName"] = hero.Data.Data.Name,
            ["HeroInfo"] = new JObject { ["ID"] = hero.Data.ID, ["Rank"] = 4, ["Rating"] = 6, ["Level"] = hero.Level.Level },
            ["Team"] = new JArray { hero.Data.ID },
        }));
        // Listed after the spawn, so that the other players' heroes also get the callback below
        // and count in the row's title.
        var heroes = mode.OtherPlayer.Values.Append(mode.MinePlayer).SelectMany(player => player.CurrentHeros).ToList();
        // Refills the health to its maximum and returns true if that maximum is above zero.
        foreach (var hero in heroes)
            hero.characterHealth.doPreDeath = () => (hero.characterHealth.HP = hero.characterHealth.HPMax) > 0;
        IdleFight.Play(30, Step);

        var time = Program.Time(() => GameLoop.RunFrame(Step), 600, 3);
        // The measured time is in milliseconds: 1.5 is shown as 1500 µs.
        yield return new($"a frame of the world boss with {heroes.Count} heroes: logic and layout", $"{time * 1000:0} µs", "2000 µs");
        client.Object.DestroyNow();
    }
}
