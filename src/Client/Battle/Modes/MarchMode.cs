namespace Game;

/// <summary>What the campaign and the trials share: a team marches along a road from area to area, and in each a wave waits for it.</summary>
public abstract class MarchMode : WaveMode
{
    /// <summary>The enemies of earlier waves, whose bodies still lie in the scene.</summary>
    public readonly List<Enemy> LastWaveEe = [];
    public List<Enemy> WaveEnemies = [];

    protected RoadLineDef roadLine = null!;

    /// <summary>The heroes' destination, their area, and the one before, to which the next march doesn't lead back.</summary>
    protected int destinationID = -1, currentAreaID = -1, lastPoint = -1;

    protected Routine? waking;
    int teamBattlePoint;

    public CampaignGameState State { get; protected set; }
    protected abstract TeamInfo Team { get; }

    /// <summary>How much faster than in a fight the heroes run on the way to it. A player looks on for the fights.</summary>
    const float Haste = 1.5f;

    protected RoadLineEnemys Destination => roadLine.roadLineEnemys[destinationID];

    /// <summary>Where the heroes go, while they march.</summary>
    public Vector3? Goal => State == CampaignGameState.Search && destinationID >= 0 ? Destination.Place.Position : null;

    /// <summary>Whether they are so near that they and those who wait for them belong in one picture.</summary>
    internal bool IsArriving => IsWithin(8);

    /// <summary>Whether the first of those who march is so near to their goal.</summary>
    internal bool IsWithin(float distance) => WayLeft < distance;

    /// <summary>How far the first of those who march still has to go.</summary>
    internal float WayLeft =>
        Goal is { } goal && Hero.CurrentAliveLeader is var leader && leader ? Vector3.Distance(leader.transform.Position, goal) : float.PositiveInfinity;

    /// <summary>Whether the heroes are on their way to the next fight.</summary>
    internal static bool IsMarching => GameManager.ins && GameManager.ins.gameModeBase is MarchMode { Goal: not null };

    /// <summary>On the way there is nobody whom a great skill could strike, and a great demon who is shown alone keeps the stage.</summary>
    internal override bool HasStage => Goal is null && !FightFraming.IsPresenting;

    /// <summary>The place to which the heroes march, facing from them to the wave that waits there; null unless they are on their way.</summary>
    internal static Place? NextCourt => GameManager.ins && GameManager.ins.gameModeBase is MarchMode { Goal: not null } march ? march.Destination.Place : null;

    /// <summary>The same place, also during the fight there.</summary>
    internal static Place? Court => GameManager.ins && GameManager.ins.gameModeBase is MarchMode { destinationID: >= 0 } march ? march.Destination.Place : null;

    /// <summary>Whether the heroes are about to set off, because nobody is left of the wave.</summary>
    internal static bool HasBeatenWave => !IsMarching && Court && GameManager.ins.NotInBattle && !GameManager.ins.IsEnding;

    /// <summary>Whether they fight on their court or come up to it.</summary>
    internal static bool IsFightNear => Court && !HasBeatenWave && GameManager.ins.gameModeBase is MarchMode { Goal: null } or MarchMode { IsArriving: true };

    /// <summary>
    /// The pace at which all heroes are shown on the march. Each one's own way leads him round the others, and whoever is shown running it would run
    /// through them.
    /// </summary>
    internal static Vector3? TeamPace
    {
        get
        {
            if (!IsMarching)
                return null;
            var (sum, count) = (Vector3.Zero, 0);
            foreach (var hero in Hero.HeroList)
                if (hero && hero.characterHealth.isAlive)
                    (sum, count) = (sum + hero.characterControl.agent.Velocity, count + 1);
            return count > 0 ? sum / count : null;
        }
    }

    /// <summary>Lets the heroes raise their weapons over a beaten wave, one after the other, before they go on.</summary>
    protected void Cheer(float seconds)
    {
        const float lastBlow = .08f, apart = .03f;
        var heroes = GetAliveHero();
        for (var i = 0; i < heroes.Count; i++)
        {
            var hero = heroes[i].characterRenderer;
            hero.CallLater(() => hero.Rejoice(seconds - lastBlow), lastBlow + i * apart);
        }
    }

    protected Place Area(int id) => roadLine.roadLineEnemys[id].Place;

    public override void OnWake()
    {
        GameModeCampaignCamera.instance?.Active = true;
        if (HighLightCamera.ins)
            HighLightCamera.ins.Enable = true;
    }

    protected void TakeRoad()
    {
        roadLine = RoadLineManager.ins.roadLineDefs;
        foreach (var area in roadLine.roadLineEnemys)
        {
            area.HeroEnter += OnHeroArrive;
            area.HeroOut += OnHeroLeave;
        }
        teamBattlePoint = Team.TotalBattlePoint;
    }

    public abstract void OnHeroArrive(Hero hero, RoadLineEnemys point);
    public virtual void OnHeroLeave(Hero hero, RoadLineEnemys point) { }

    /// <summary>Ends what the last wave has left on the heroes, and lets them walk everywhere.</summary>
    protected void BreakUp()
    {
        gameManager.StopRoutine(waking);
        RoadLineManager.ins.OpenAllDoor();
        foreach (var hero in GetAliveHero())
        {
            if (hero.characterState.IsCurrentState(CharacterFSM.State.Skill))
                hero.characterState.ProcessEvent(CharacterFSM.Event.Skill_end);
            hero.characterControl.ChangeMoveSpeed(hero.info!.Data.Data.MoveSpeed * Haste, true, 0);
            hero.characterBuff.RemoveDebuff();
            hero.characterControl.agent.Areas = BattleGround.Everywhere;
        }
        Hero.SetGetherIndex([]);
    }

    /// <summary>Who leads walks more slowly the farther the last of the others is behind, so that the team arrives together.</summary>
    protected void AwaitOthers(Hero leader)
    {
        const float usual = 1.5f, slowing = .15f, slowest = .5f;
        var behind = 0f;
        foreach (var hero in Hero.HeroList)
            if (hero && hero != leader && hero.characterHealth.isAlive)
                behind = Math.Max(behind, Vector3.Distance(hero.transform.Position, PlaceBehind(leader, hero)));
        var pace = Math.Clamp(1 - (behind - usual) * slowing, slowest, 1);
        leader.characterControl.ChangeMoveSpeed(leader.info!.Data.Data.MoveSpeed * Haste * pace, true, 0);
    }

    /// <summary>
    /// A hero's place behind the leader. Where that lies beside the road, the nearest ground may be across a gap, so he keeps to what
    /// the leader could reach on the straight way.
    /// </summary>
    protected static Vector3 PlaceBehind(Hero leader, Hero hero) =>
        Navigation.Approach(leader.transform.Position, Hero.GetPositionByType(leader.transform, hero.GetherIndex));

    /// <summary>Notes where the heroes go from here, and returns it.</summary>
    protected int GoTo(int next)
    {
        if (next == currentAreaID)
            Log.Error($"roadlineNode {next}Error");
        lastPoint = currentAreaID;
        return next;
    }

    /// <summary>Keeps the bodies of the last wave until the heroes have gone, and turns to the one who leads.</summary>
    protected void LeaveBodies()
    {
        LastWaveEe.AddRange(WaveEnemies);
        if (Hero.CurrentAliveLeader is var leader && leader)
            Party.Watch(leader);
    }

    public virtual void SetCurrentBatchEnemy(List<Enemy> enemies, int batch)
    {
        WaveEnemies = enemies;
        var turn = 0;
        foreach (var enemy in enemies)
        {
            enemy.transform.Rotation = Quaternion.Looking(Destination.Place.Position - enemy.transform.Position); // The enemy faces the spot where the heroes will stand.
            enemy.characterControl.agent.Areas = BattleGround.Courts;
            enemy.characterAi.AutoFindPath = enemy.characterAi.AutoUseSkill = true;
            enemy.AwaitHeroes(turn++);
        }
        Announce(EventEnum.GameScene_CreateMonsters, batch, enemies.Select(enemy => enemy.transform).ToArray());
    }

    /// <summary>Sends an event with the mode and the map before its own values.</summary>
    protected virtual void Announce(EventEnum type, params object[] more) =>
        Client.EventMgr.SendEvent(type, [Client.Game.Mode, Client.Game.MapData!.MapID, .. more]);

    public virtual void ClearBattlefield()
    {
        Party.Destroy(LastWaveEe);
        LastWaveEe.Clear();
    }

    public List<Hero> GetAliveHero() => Party.Heroes(alive: true);
    public List<Hero> GetAllDeadHeroes() => Party.Heroes(alive: false);

    /// <summary>Drops a potion for each hero who lives.</summary>
    public void RecoverHero()
    {
        foreach (var hero in GetAliveHero())
            PotionHp.Spawn(Area(currentAreaID).Position, hero, true);
    }

    /// <summary>The team may have become stronger while the fight was off screen.</summary>
    public override void OnEnterGameSight()
    {
        if (Team.TotalBattlePoint == teamBattlePoint)
            return;
        teamBattlePoint = Team.TotalBattlePoint;
        OnHeroAttrChange(0);
    }
}
