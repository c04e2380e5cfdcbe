/*
 * Plays one fight in the given mode and returns its events as timed lines, which FightTests
 * compares between different ways of showing it. Of creates an instance, and the constructor does
 * the work: Enter starts the mode and waits until it is ready, the random streams are seeded,
 * Begin does what a player would do, and then frames run until IsOver. Listeners added before that
 * loop pass each event to Tell. Time is counted in steps of the simulation, so that runs with
 * other frame lengths can give equal lines.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Tells what happens in one seeded fight: who hits whom for how much, who falls and who wins.</summary>
sealed class FightCourse : SignedInTest
{
    /// <summary>For how many seconds it does so. Teams and duels are over by then, and others may last for good.</summary>
    const float ToTheEnd = 40, Beginning = 15;

    /// <summary>
    /// Kinds of heroes, not ids. Heroes makes the id from the kind, so 8001 becomes 8001001.
    /// </summary>
    static readonly int[] team = [8001, 8036, 8033, 8026, 8030];

    readonly List<string> told = [];
    readonly int begun;
    readonly float lasts;

    FightCourse(string kind, bool isCovered, bool onTelevision, EffectLevel effects, float[] frames)
    {
        lasts = kind is "arena" or "duel" ? ToTheEnd : Beginning;
        App.Television = onTelevision;
        Client.System.EffectLevel = (int)effects;
        Enter(kind);
        var fight = GameManager.ins;
        // Has to follow Enter, which waits until there is a GameManager for the right mode.
        if (isCovered)
            fight.ShowGame(false);
        // Seeded after Enter, so that numbers drawn while loading don't shift the fight. Rules
        // gets the same seed in every run, while Looks depends on how many frame lengths there
        // are, 1 or 5 for instance. A rule that drew from Looks would then show up as a different
        // course.
        RandomStream.Rules.Seed(1);
        RandomStream.Looks.Seed((ulong)frames.Length);
        Begin(kind);
        GameLoop.RunFrame(Time.EvenStep); // The player may choose any moment. From here on, the fight goes by itself.
        begun = Time.Step;
        // The first argument is told as the one who is hurt and the second as the one who struck.
        GameEvent.Ins.onCharacterHurt += (by, on, damage, _, _, _) => Tell($"{by.Object.Name} takes {damage} from {on.Object.Name} at {on.transform.Position}");
        GameEvent.Ins.OnCharacterDead += (_, fallen, _) => Tell($"{fallen.Object.Name} falls");
        foreach (var what in (EventEnum[])[EventEnum.GameScene_StartWave, EventEnum.GameScene_EndWave, EventEnum.GameScene_End])
            Client.EventMgr.AddListener(what, (_, args) => Tell($"{what} {string.Join(' ', args)}"));
        for (var i = 0; !IsOver; i++)
        {
            // Counts frames and not time, because Now stands still when the scale is 0 and the
            // loop would never end. At 1/60 s, 10,000 frames are about 166 s, far more than the 40
            // s of the longest course.
            Assert.True(i < 10_000, $"Stands still at {Now} s, at a pace of {Time.Scale}");
            GameLoop.RunFrame(frames[i % frames.Length]);
            Serve();
        }
    }

    float Now => (Time.Step - begun) * Time.EvenStep;
    bool IsOver => Now > lasts || GameManager.ins.IsEnding || GameManager.ins.gameIsOver;

    void Tell(string what)
    {
        // A long frame may run several steps beyond the end. Dropping what they bring keeps the
        // last lines independent of frame length.
        if (!IsOver)
            told.Add($"{Now:f2} {what}");
    }

    public static List<string> Of(string kind, float[] frames, bool isCovered = false, bool onTelevision = false, EffectLevel effects = EffectLevel.High)
    {
        // The list stays valid after the course and its signed-in client are disposed of.
        using var course = new FightCourse(kind, isCovered, onTelevision, effects, frames);
        return course.told;
    }

    static HeroInfo[] Heroes(int level) => [.. team.Select(kind =>
    {
        var hero = new HeroInfo(kind * 1000 + 1, 0, 0, level, 0, 0, 0, 1, null);
        hero.Skills[0].Unlocked = true;
        return hero;
    })];

    /// <summary>
    /// Gives the mode its team and starts it by the client's own calls. Where a step needs an
    /// answer from the server, Serve has to run before the result is read.
    /// </summary>
    void Enter(string kind)
    {
        switch (kind)
        {
            case "stage" or "boss":
                Client.Campaign.Team.SetHeros([.. Heroes(30)]);
                Client.Campaign[1010]!.StartGame(null);
                break;
            case "trial":
                OnServer(player => player.Exp.Add(2_000_000));
                Client.Trial[2023]!.Team.SetHeros([.. Heroes(90)]);
                Client.Trial[2023]!.StartGame(null);
                // This request is answered with a fixed reply instead of by Serve, so it has to
                // follow StartGame.
                Answer("""[0,[{"Boxs":[{"WaveCount":5}]}]]""");
                break;
            case "maze":
                Client.Maze.Team.SetHeros([.. Heroes(40)]);
                Client.Maze.CurMazeInfo.StartGame(null);
                break;
            case "arena":
                Client.Arena.GetEnemy(null);
                // EnemyPlayers is read two lines below and needs the answer to GetEnemy first.
                Serve();
                Client.Arena.BattleTeam.SetHeros([.. Heroes(40)]);
                Client.Arena.StartGame(Client.Arena.EnemyPlayers![0], null);
                break;
            case "duel":
                Client.Glory.RefreshInfo(null);
                Client.Glory.RefreshEnemy(null);
                Serve();
                Client.Glory.StartGame(null);
                break;
            case "tower":
                Client.Conquest.RefreshInfo(null);
                Serve();
                Client.Conquest.Team.LoadHero(new List<int?> { 8001001, 8036001 });
                Client.Conquest.GetConquest()!.StartGame(null);
                break;
            case "mine":
                Client.Mine.MyMine!.Abandon(null);
                List<MineInfo> slots = [];
                // The callback replaces the empty list only when Serve delivers the answer, so the
                // search for a slot comes after it.
                Client.Mine.InitInfo(4, 1, (_, page) => slots = page);
                Serve();
                Client.Mine.BattleTeam.SetHeros([.. Heroes(80)]);
                // The fight needs a mine held by somebody else. If the page had none, the next
                // line would fail on null.
                var slot = slots.Find(static slot => slot is { IsOccupied: true, IsMyMine: false })!;
                slot.OperationType = MineOperationType.Occupy;
                slot.GetTeam(null);
                Serve();
                slot.StartGame(null);
                break;
            case "world boss":
                var field = Client.WorldBoss.FirstField!;
                (Client.WorldBoss.Team = new()).SetHeros([.. Heroes(40)]);
                field.SetOpenTime(1, 0, 0);
                field.SetCloseTime(9, 0, 0);
                BossSceneSelecter.SetBossCGReaded();
                field.EnterBattle();
                break;
            case "prologue":
                Client.Game.Mode = GameMode.Tutorial;
                Client.Game.MapInfo = new HelpMapInfo(Client.Campaign.GetNowHookCampaign()!.Data);
                Client.Game.GameInfo.Team = new();
                Client.Game.StartTutorialGame("Prologue");
                break;
        }
        // Comparing the modes keeps a fight left from before from passing for the new one.
        Until(() =>
        {
            Serve();
            return GameManager.ins && GameManager.ins.GameMode == Client.Game.Mode && IsReady(GameManager.ins);
        }, 1 / 60f);

        // The world boss is ready once the player's heroes are there. The tutorial is ready at
        // once, since Begin creates its fighters; other modes must have started and closed the
        // loading bar.
        static bool IsReady(GameManager fight) => fight.gameModeBase switch
        {
            GameModeFakeWorldBoss world => world.MinePlayer is { CurrentHeros.Count: > 0 },
            GameModeTutorial => true,
            _ => fight.gameStarted && !GameUI.LoadingBar.IsShowing,
        };
    }

    /// <summary>Some fights wait for the player.</summary>
    void Begin(string kind)
    {
        // Kinds that are not listed go on by themselves after Enter.
        switch (kind)
        {
            case "boss":
                GameUI.AdventurePlayBoard.Show();
                Client.Campaign[1010]!.FightBoss(null);
                Serve();
                break;
            case "maze":
                GameModeMaze.Ins!.Fight(isBoss: true);
                break;
            case "prologue":
                var god = new EnemyDef(new HeroInfo(9008, 1, 0, 60, 0, 0, 0, 1, null));
                var heroes = Heroes(60);
                // The prefabs of heroes and enemy must be loaded before InsCharacterFromPreload
                // asks for them.
                CharacterManager.Ins.LoadPreloadPrefabs([.. heroes.Append(god.HeroInfo!).Select(static hero => hero.Data.Data.Prefab)]);
                // Only three of the five heroes take part, at x -2, 0 and 2.
                for (var i = 0; i < 3; i++)
                    Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(heroes[i].Data.Data.Prefab, new(i * 2 - 2, 0, -2), Quaternion.Identity), heroes[i], i)
                        .characterAi.AutoFindPath = true;
                Enemy.CreateEnemy(new(0, 0, 3), Quaternion.Identity, god)!.ActiveSelf();
                // Comes last, when both sides are in place.
                GameManager.ins.NotInBattle = false;
                break;
        }
    }
}
