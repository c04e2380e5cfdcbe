namespace Game;

/// <summary>Leads the player's heroes along a map's road as one formation.</summary>
public class HeroGroup : Component
{
    public static HeroGroup? instance;

    public readonly List<HeroFormationController> players = [];
    public readonly List<Enemy> enemies = [];
    public float groupMoveSpeed = 5, XDirectionClearance = 6, ZDirectionClearance = 2;
    public bool inBattle, AllInOwnLocation = true;
    public float alreadyArriveDistance = .2f;
    public PathAgent? agent;

    public Vector3 RoadLineEndPoint { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public static SceneObject? CreateHeroGroup(Vector3 position, Quaternion rotation) => throw new NotImplementedException();
    public static SceneObject? CreateHeroGroup(Vector3 position, Quaternion rotation, Vector3 endPoint) => throw new NotImplementedException();

    public void MoveForwardWithSpeed(float speed) => throw new NotImplementedException();
    public void OnBattlePreparationEnter() => throw new NotImplementedException();
    public void OnBattleEnter() => throw new NotImplementedException();
    public void OnBattleOver() => throw new NotImplementedException();
    public void NotifyAllHeroEnterBattleSoon() => throw new NotImplementedException();
    public void NotifyAllEnemyEnterBattleSoon() => throw new NotImplementedException();
    public void NotifyAllHeroEnterBattle() => throw new NotImplementedException();
    public void NotifyAllHeroBattleOver() => throw new NotImplementedException();
    public void AddHero(HeroFormationController hero) => throw new NotImplementedException();
    public void AddHero(Hero hero) => throw new NotImplementedException();
    public void Realign() => throw new NotImplementedException();
}
