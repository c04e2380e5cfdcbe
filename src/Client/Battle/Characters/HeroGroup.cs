namespace Game;

/// <summary>Leads the player's heroes along a map's road as one formation.</summary>
public class HeroGroup : Singleton<HeroGroup>
{
    public readonly List<HeroFormationController> players = [];

    /// <summary>The enemies that are notified when a fight is near.</summary>
    public readonly List<Enemy> enemies = [];
    public float groupMoveSpeed = 5, XDirectionClearance = 6, ZDirectionClearance = 2;
    public bool inBattle, AllInOwnLocation = true;
    public float alreadyArriveDistance = .2f;
    public PathAgent? agent;

    /// <summary>The group's destination. If it is not set, the group walks straight ahead.</summary>
    public Vector3 RoadLineEndPoint
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (agent && agent.Active)
                agent.Destination = value;
        }
    }

    /// <summary>Returns null when the scene has a group already.</summary>
    public static SceneObject? CreateHeroGroup(Vector3 position, Quaternion rotation)
    {
        if (!instance)
            return Resources.Load<SceneObject>("HeroGroup")!.Clone(position, rotation);
        Log.Error("heroGroup already exists");
        return null;
    }

    public static SceneObject? CreateHeroGroup(Vector3 position, Quaternion rotation, Vector3 endPoint)
    {
        var made = CreateHeroGroup(position, rotation);
        if (made)
            made.Get<HeroGroup>()!.RoadLineEndPoint = endPoint;
        return made;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        agent = Object.Add<PathAgent>();
    }

    protected override void OnEnabled()
    {
        players.Clear();
        enemies.Clear();
    }

    protected override void OnStarted()
    {
        if (agent)
        {
            agent.Acceleration = agent.TurnSpeed = 1e6f;
            agent.StoppingDistance = alreadyArriveDistance;
            agent.UsesLinks = agent.FindsNewPath = agent.Brakes = agent.Active = false;
        }
        if (RoadLineEndPoint == Vector3.Zero)
            RoadLineEndPoint = Place.Position + new Vector3(0, 0, 180);
        OnBattleOver();
        MoveForwardWithSpeed(groupMoveSpeed);
    }

    public void MoveForwardWithSpeed(float speed)
    {
        if (!agent)
            return;
        agent.Speed = speed;
        agent.Destination = RoadLineEndPoint;
    }

    /// <summary>Slows the heroes down and starts the approaching enemies when a fight is near.</summary>
    public void OnBattlePreparationEnter()
    {
        if (agent)
            agent.Speed = .9f * groupMoveSpeed;
        NotifyAllHeroEnterBattleSoon();
        NotifyAllEnemyEnterBattleSoon();
    }

    public void OnBattleEnter()
    {
        if (agent)
            agent.Stop();
        inBattle = true;
        NotifyAllHeroEnterBattle();
    }

    /// <summary>Resumes the walk, unless a fight is still going on.</summary>
    public void OnBattleOver()
    {
        if (!GameManager.ins.NotInBattle)
            return;
        inBattle = false;
        if (agent)
        {
            agent.Active = true;
            agent.Speed = groupMoveSpeed;
            agent.Resume();
        }
        NotifyAllHeroBattleOver();
    }

    public void NotifyAllHeroEnterBattleSoon()
    {
        foreach (var hero in players)
            hero.OnBattlePreparationEnter();
    }

    public void NotifyAllEnemyEnterBattleSoon()
    {
        foreach (var enemy in enemies)
            enemy.OnBattlePreparationEnter();
    }

    public void NotifyAllHeroEnterBattle()
    {
        foreach (var hero in players)
            hero.OnBattleEnter();
    }

    public void NotifyAllHeroBattleOver()
    {
        foreach (var hero in players)
            hero.OnBattleOver();
    }

    public void AddHero(HeroFormationController hero)
    {
        if (!players.Contains(hero))
            players.Add(hero);
        hero.Walk(groupMoveSpeed);
    }

    /// <summary>Gives the hero a formation controller if it has none.</summary>
    public void AddHero(Hero hero)
    {
        if (!hero.heroFormationController)
            hero.heroFormationController = hero.Object.Add<HeroFormationController>();
        AddHero(hero.heroFormationController);
    }

    /// <summary>
    /// Moves the members forward and stores their offsets as the formation. The first member becomes the controlled hero.
    /// </summary>
    public void Realign()
    {
        var aside = 0f;
        if (players.Count <= 5)
        {
            foreach (var hero in players)
                aside += hero.transform.Position.Z / players.Count;
            aside = Place.Position.Z - aside;
        }
        foreach (var hero in players)
        {
            hero.transform.Position += new Vector3(0, 0, aside) + Place.Forward * 5;
            hero.relativeLocationWithGroup = hero.transform.Position - Place.Position;
        }
        players[0].c.Object.Get<Hero>()!.SetControled();
    }
}
