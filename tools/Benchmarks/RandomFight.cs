/*
 * Builds one fight out of seeded draws and plays it frame by frame. The constructor seeds both
 * random streams, loads a campaign stage, places the heroes slot by slot and then spawns the
 * enemies. Each draw comes from the shared stream of rules, so a draw added or moved changes the
 * fights that follow from every number. Win then runs the game loop until one side is gone or the
 * fight stalls, and Story describes who still stands.
 */
using Game;
using GameClient;

namespace Benchmarks;

/// <summary>A fight between random heroes and enemies on one court, until one side has fallen.</summary>
sealed class RandomFight
{
    const float Frame = 1 / 30f;

    readonly List<Enemy> enemies;
    double lastHit;

    /// <param name="number">The seed; the same number always gives the same fight.</param>
    /// <param name="isFull">Five heroes meet ten enemies.</param>
    public RandomFight(int number, bool isFull = false)
    {
        RandomStream.Rules.Seed((ulong)number);
        RandomStream.Looks.Seed((ulong)number);
        var stage = Client.Campaign[Range(1001, 1080)]!;
        (Client.Game.MapInfo, Client.Game.Mode) = (stage, GameMode.None); // No waves.
        // The scene loads and runs one frame while the mode is still None; only then does the mode
        // become Campaign and the court get read.
        Scenes.Load(stage.Data.SceneName);
        GameLoop.RunFrame(Frame);
        (Client.Game.Mode, GameManager.ins.gameModeBase.CountsThreat) = (GameMode.Campaign, true);
        // A hit on any fighter restarts the patience that Win measures.
        GameEvent.Ins.onCharacterHurt += (_, _, _, _, _, _) => lastHit = Time.Now;

        var level = stage.Data.GetEnemyList(isBoss: true)[0].Level;
        var court = RoadLineManager.ins.roadLineDefs.roadLineEnemys[Range(0, 3)];
        // Three heroes fill slots 2, 1 and 0. With a boss of level 40, each hero's level lies
        // between about 28 and 60.
        for (var slot = isFull ? 5 : Range(1, 5); slot-- > 0;)
            Join(court.Place, slot, Math.Clamp((int)(level * RandomStream.Rules.Range(.7f, 1.5f)), 1, 100));
        enemies = court.SpawnEnemy([.. Foes(level, isFull)]);
        foreach (var enemy in enemies)
        {
            enemy.ActiveSelf();
            enemy.characterControl.agent.Areas = BattleGround.Courts;
            enemy.characterAi.AutoFindPath = true;
        }
    }

    /// <summary>Describes the surviving fighters and their states.</summary>
    public string Story
    {
        get
        {
            var lines = new List<string>();
            foreach (var fighter in Hero.HeroList.Concat<CharacterCom?>(enemies))
                if (fighter && fighter.characterHealth.isAlive)
                    lines.Add($"{fighter.characterState.heroInfo!.Data.Data.Name} {fighter.characterState.fsm.currentState()} {fighter.characterHealth.HP / fighter.characterHealth.HPMax:P0} at {fighter.transform.Position}");
            return string.Join(", ", lines);
        }
    }

    /// <summary>
    /// Both ends count: the stream leaves out its upper bound, hence the 1 added. Range(0, 1) gives
    /// 0 or 1.
    /// </summary>
    static int Range(int from, int to) => RandomStream.Rules.Range(from, to + 1);

    /// <summary>
    /// Sorting makes the pick depend on the set of ids and not on the order in which they arrive.
    /// The pattern always matches and only names the array.
    /// </summary>
    static int OneOf(IEnumerable<int> ids) => ids.Order().ToArray() is var sorted ? sorted[Range(0, sorted.Length - 1)] : 0;

    /// <summary>The great ones only ever stand on their stages as bosses.</summary>
    static IEnumerable<int> Demons(bool areGreat)
    {
        var stages = Client.Campaign.GetAllChapters(CampaignType.Normal).SelectMany(chapter => chapter.Campaigns.Values).ToList();
        // An id that stands on any stage as an ordinary enemy counts as ordinary, even if it is a
        // boss elsewhere.
        IEnumerable<int> Standing(bool isBoss) => stages.SelectMany(stage => stage.Data.GetEnemyList(isBoss)).Select(demon => demon.ID).Distinct();
        return areGreat ? Standing(isBoss: true).Except(Standing(isBoss: false)) : Standing(isBoss: false);
    }

    void Join(Place court, int slot, int level)
    {
        var kind = OneOf(Client.Hero.GetAllDatas(0, onlyHero: true).Select(data => data.ID).Where(id => Client.Hero.GetHeroField(id) != null));
        // The third value grows with the level: at level 57 it is drawn from 0 to 5, and from
        // level 90 on from 0 to 9.
        var hero = new HeroInfo(kind * 1000 + 1, Range(1, 7), Range(0, Math.Min(9, level / 10)), level, 0, 0, 0, 1, null);
        foreach (var skill in hero.Skills)
            (skill.Unlocked, skill.BaseLevel) = (true, level);
        hero.CalcProperty();

        var prefab = hero.Data.Data.Prefab;
        CharacterManager.Ins.LoadPreloadPrefabs([prefab]);
        var fighter = Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(prefab, Hero.GetPositionByType(court, slot), court.Rotation), hero, slot);
        fighter.characterControl.agent.Areas = BattleGround.Courts;
        fighter.characterAi.AutoFindPath = fighter.characterAi.AutoUseSkill = true;
    }

    static List<EnemyDef> Foes(int level, bool isFull)
    {
        var foes = new List<EnemyDef>();
        // Half of the fights get one great enemy, as an elite. It counts towards the total, which
        // is 10 in a full fight and 1 to 5 otherwise.
        if (Range(0, 1) == 1)
            foes.Add(new() { ID = OneOf(Demons(areGreat: true)), BossType = BossType.Elite });
        for (var left = isFull ? 10 - foes.Count : Range(1 - foes.Count, 5 - foes.Count); left > 0; left--)
            foes.Add(new() { ID = OneOf(Demons(areGreat: false)) });
        // At level 57 the rank is 1 + 2 = 3 and the rating 4, by whole division.
        foreach (var foe in foes)
        {
            (foe.Rank, foe.Rating, foe.Level) = (1 + level / 20, level / 13, level);
            foe.HeroInfo = new(foe.ID, foe.Rank, foe.Rating, level, level, 0, 0, 1, null);
            CharacterManager.Ins.LoadPreloadPrefabs([foe.HeroData.Data.Prefab]);
        }
        return foes;
    }

    /// <returns>Null if the fight stalls or does not end.</returns>
    public bool? Win(float step = Frame)
    {
        // Seconds of game time: 20 without a hit mean a stall, and 600 end even a lively fight.
        const float patience = 20, longest = 600;
        var from = lastHit = Time.Now;
        while (Time.Now < lastHit + patience && Time.Now < from + longest)
        {
            GameLoop.RunFrame(step);
            // Enemies are checked first, so a frame in which both sides fall counts as won.
            // Destroyed enemies count as fallen.
            if (!enemies.Exists(enemy => enemy && enemy.characterHealth.isAlive))
                return true;
            if (!Hero.CurrentAliveLeader)
                return false;
        }
        return null;
    }
}
