namespace Game;

/// <summary>What the campaign and the trials share: a team marches along a road from area to area, and in each a wave waits for it.</summary>
public abstract class MarchMode : WaveMode
{
    /// <summary>The enemies of earlier waves, whose bodies still lie in the scene.</summary>
    protected readonly List<Enemy> fallen = [];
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

    internal override Vector3 Ahead => destinationID >= 0 ? Destination.Place.Forward : base.Ahead;

    protected Place Area(int id) => roadLine.roadLineEnemys[id].Place;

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

    /// <summary>Ends what the last wave has left on the heroes, and lets them walk everywhere. The team may have become stronger meanwhile.</summary>
    protected void BreakUp()
    {
        if (Team.TotalBattlePoint is var points && points != teamBattlePoint)
        {
            teamBattlePoint = points;
            OnHeroAttrChange(0);
        }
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

    /// <summary>Notes and tells where the heroes go from here, and returns it.</summary>
    protected int GoTo(int next)
    {
        if (next == currentAreaID)
            Log.Error($"roadlineNode {next}Error");
        lastPoint = currentAreaID;
        GameEvent.Ins.OnMarch(Area(currentAreaID), Area(next));
        return next;
    }

    /// <summary>Keeps the bodies of the last wave until the heroes have gone, and turns to the one who leads.</summary>
    protected void LeaveBodies()
    {
        fallen.AddRange(WaveEnemies);
        if (Hero.CurrentAliveLeader is var leader && leader)
            Party.Watch(leader);
    }

    public virtual void SetCurrentBatchEnemy(List<Enemy> enemies, int batch)
    {
        WaveEnemies = enemies;
        foreach (var enemy in enemies)
        {
            enemy.transform.Rotation = Quaternion.Looking(Destination.Place.Position - enemy.transform.Position); // The enemy faces the spot where the heroes will stand.
            enemy.characterControl.agent.Areas = BattleGround.Courts;
            enemy.characterAi.AutoFindPath = enemy.characterAi.AutoUseSkill = true;
        }
        Announce(EventEnum.GameScene_CreateMonsters, batch, enemies.Select(enemy => enemy.transform).ToArray());
    }

    /// <summary>Sends an event with the mode and the map before its own values.</summary>
    protected virtual void Announce(EventEnum type, params object[] more) =>
        Client.EventMgr.SendEvent(type, [Client.Game.Mode, Client.Game.MapData!.MapID, .. more]);

    public virtual void ClearBattlefield()
    {
        Party.Destroy(fallen);
        fallen.Clear();
    }

    public List<Hero> GetAliveHero() => Party.Heroes(alive: true);
    public List<Hero> GetAllDeadHeroes() => Party.Heroes(alive: false);

    /// <summary>Drops a potion for each hero who lives.</summary>
    public void RecoverHero()
    {
        foreach (var hero in GetAliveHero())
            PotionHp.Spawn(Area(currentAreaID).Position, hero, true);
    }
}
