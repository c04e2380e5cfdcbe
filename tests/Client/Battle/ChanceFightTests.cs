/*
 * Runs seeded random fights in each game mode and watches after every frame whether the picture
 * agrees with the fight. Play starts a session, then alternates between the player's interference
 * (Meddle, PressSkill) and a stretch of frames of uneven length, with Look after each. Look passes
 * its findings to Expect, which lets a fault stand for a while and fails only when it lasts. The
 * seed drives both the game's rules and the test's own choices, so a reported seed can be played
 * again.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Plays fights by chance, meddles with them as players do, and fails when one doesn't see who fights and falls.</summary>
public sealed class ChanceFightTests
{
    /// <summary>
    /// When each fault that still lasts was first seen, by whom it concerns and what is wrong.
    /// </summary>
    readonly Dictionary<(object, string), double> since = [];

    /// <summary>
    /// Explicit tests run only when asked for; each case plays 50 sessions of 128 seconds of game
    /// time.
    /// </summary>
    [Theory(Explicit = true)]
    [InlineData(GameMode.Campaign)]
    [InlineData(GameMode.Trial)]
    [InlineData(GameMode.Maze)]
    [InlineData(GameMode.Arena)]
    [InlineData(GameMode.Glory)]
    [InlineData(GameMode.WorldBoss)]
    public void One_sees_who_fights_and_falls(GameMode kind)
    {
        // Exceptions are caught per seed, so one failure doesn't hide the others, and the message
        // lists every failing seed. The query is lazy: the fights are played in the Join below.
        var faults = from seed in Enumerable.Range(1, 50)
                     let fault = Xunit.Record.Exception(() => Play(kind, seed))
                     where fault != null
                     select $"{seed}: {fault.Message}";
        Assert.Equal("", string.Join('\n', faults));
    }

    void Play(GameMode kind, int seed)
    {
        // Times from the previous session mean nothing in the new one.
        since.Clear();
        using var session = new CampaignFight((ulong)seed);
        var chance = new Random(seed);
        // Every fourth seed plays in the wide picture.
        App.Television = seed % 4 == 0;
        Start(session, kind, chance);
        GameManager.ins.ShowGame(true);
        for (var end = Time.RealNow + 128; Time.RealNow < end; session.Serve())
        {
            if (!GameManager.ins.gameIsOver)
            {
                Meddle(chance);
                PressSkill(chance);
            }
            // Up to three seconds pass between interferences. One frame in about fifty is a hitch
            // of up to a second, the others last a thirtieth.
            for (var next = Time.RealNow + chance.NextSingle() * 3; Time.RealNow < next; Look())
                GameLoop.RunFrame(chance.Next(50) == 0 ? chance.NextSingle() : 1 / 30f);
        }
    }

    static void Start(CampaignFight session, GameMode kind, Random chance)
    {
        // The upper limits are exclusive: levels 5 to 99, one to five heroes. The first level
        // serves only Campaign and Trial, which build their own teams; the others use the team
        // with its separately drawn level.
        var (level, team) = (chance.Next(5, 100), CampaignFight.Team(chance.Next(1, 6), chance.Next(5, 100), skilled: true));
        switch (kind)
        {
            case GameMode.Campaign:
                session.Enter(chance.Next(1001, 1053), team.Count, level, skilled: true);
                break;
            case GameMode.Trial:
                session.EnterTrial(chance.Next(2) == 0 ? 2023 : 2044, level, skilled: true);
                break;
            case GameMode.Maze:
                Client.Maze.Team.SetHeros(team);
                Client.Maze.CurMazeInfo.StartGame(null);
                break;
            case GameMode.Arena:
                // The opponents must have been fetched and served before one can be chosen.
                Client.Arena.GetEnemy(null);
                session.Serve();
                Client.Arena.BattleTeam.SetHeros(team);
                Client.Arena.StartGame(Client.Arena.EnemyPlayers![0], null);
                break;
            case GameMode.Glory:
                Client.Glory.RefreshInfo(null);
                Client.Glory.RefreshEnemy(null);
                session.Serve();
                Client.Glory.StartGame(null);
                break;
            case GameMode.WorldBoss:
                (Client.WorldBoss.Team = new()).SetHeros(team);
                Client.WorldBoss.FirstField!.SetOpenTime(1, 0, 0);
                Client.WorldBoss.FirstField.SetCloseTime(23, 0, 0);
                BossSceneSelecter.SetBossCGReaded();
                Client.WorldBoss.FirstField.EnterBattle();
                break;
        }
        // Starting takes several requests and scene changes, so the server is served after each
        // step until the wanted mode runs.
        for (var start = Time.RealNow; !GameManager.ins || GameManager.ins.GameMode != kind || !GameManager.ins.gameStarted; session.Serve())
        {
            Assert.True(Time.RealNow < start + 60, "It doesn't begin.");
            CampaignFight.Pass(.1f);
        }
    }

    /// <summary>The player challenges the boss, gives up, or looks elsewhere, and the time of a trial is up.</summary>
    static void Meddle(Random chance)
    {
        var fight = GameManager.ins;
        // The inner if and else belong together; the next else answers the outer condition. A
        // campaign that fails its draw of one in three therefore still reaches the later choices,
        // such as hiding the fight.
        if (fight.gameModeBase is GameModeCampaign campaign && chance.Next(3) == 0)
            if (Client.Campaign.IsFightBoss)
                campaign.Fail();
            else
                campaign.CampaignInfo!.FightBoss(null);
        else if (fight.gameModeBase is GameModeMaze { isFighting: false } maze)
            maze.Fight(isBoss: chance.Next(2) == 0);
        else if (chance.Next(8) == 0)
            fight.ShowGame(!fight.IsShow);
        else if (chance.Next(40) == 0 && fight.gameModeBase is GameModeTrial trial)
            trial.GameFail();
        else if (chance.Next(40) == 0 && Client.Game.Pvp)
            fight.GameFail();
    }

    static void PressSkill(Random chance)
    {
        // Collects every castable slot of every living hero, so a hero with more ready skills is
        // chosen more often. With none ready, nothing is cast.
        var ready = from hero in Hero.HeroList
                    where hero && hero.characterHealth.isAlive
                    from slot in hero.characterSkill.skillSlots
                    where slot is { isPassive: false, unlocked: true, clientInfo: not null }
                    select (hero, slot.index);
        if (ready.ToList() is { Count: > 0 } all && all[chance.Next(all.Count)] is var (caster, skill))
            GameUI.SkillButton.Cast(caster, skill);
    }

    void Look()
    {
        if (!FightShow.instance || !GameManager.ins.gameStarted || FightShow.Ins.Stage.Chosen)
            return;
        var (fight, director) = (GameManager.ins, FightShow.Ins.Director);
        // Each fighter must be seen while a battle is on; in pauses and at the end he may be out
        // of the picture.
        foreach (var fighter in CharacterManager.Fighters)
            Expect(fight.NotInBattle || fight.IsEnding || director.ActorOf(fighter) is { IsSeen: true }, fighter.c, 5, "fights and isn't seen");
        // Only a seen, dead actor whose body should stay down can be at fault, and those with a
        // seat on the stage are excused.
        foreach (var actor in director.Cast)
            if (actor.Body)
                Expect(actor.IsAlive || !actor.IsSeen || !actor.Body.characterHealth.LiesOn || director.Stage.Seats.Contains(actor.Mark!), actor.Body.c, 7, "has fallen and stands");
        // Always reported as wrong, so the clock starts when a beat is first seen and the test
        // fails if the same beat is still on after eight seconds. A victory may last.
        if (director.Now is { Kind: not BeatKind.Victory } beat)
            Expect(false, beat, 8, $"{beat.Kind} doesn't end");
    }

    void Expect(bool isRight, object what, float patience, string wrong)
    {
        // Being right once wipes the entry, so only an unbroken fault counts. With a patience of
        // 5, one first seen at 10 passes at 14.9 and fails at 15.
        if (isRight)
            since.Remove((what, wrong));
        else if (!since.TryAdd((what, wrong), Time.Now))
            Assert.True(Time.Now < since[(what, wrong)] + patience, $"{(what as Character)?.Object.Name} {wrong}");
    }
}
