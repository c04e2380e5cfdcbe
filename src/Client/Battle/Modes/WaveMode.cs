namespace Game;

/// <summary>What the modes share in which a team meets waves of monsters: trials, the maze and the defence of a road.</summary>
public abstract class WaveMode : GameModeBase
{
    const int GoldPerCoin = 4;
    const int MostCoins = 40;

    protected EnemyGroup[] enemygroups = [];

    public static ICampaignUI? uiInterface => gameUIInterface as ICampaignUI;

    /// <summary>Starts the statistics, listens for deaths and preloads every model, so that no wave has to load one.</summary>
    protected void Prepare()
    {
        DamageStatis = new();
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        enemygroups = Client.Game.MapInfo!.LevelData!.EnemyGroups;
        CharacterManager.Ins.LoadPreloadPrefabs(
        [
            .. enemygroups.SelectMany(group => group.Enemys).Select(enemy => enemy.HeroData.Data.Prefab),
            .. Client.Game.GameInfo.Team!.Heros.OfType<HeroInfo>().Select(hero => hero.Data.Data.Prefab),
        ]);
    }

    public void OnCharacterDead(CharacterKind type, CharacterCom characterCom, CharacterCom? murderer)
    {
        if (type == CharacterKind.Hero && !gameManager.gameIsOver)
            OnHeroDead(characterCom, murderer);
        else if (type == CharacterKind.Enemy && characterCom is Enemy enemy)
            OnEnemyDead(enemy, murderer);
    }

    public abstract void OnHeroDead(CharacterCom hero, CharacterCom? murderer);
    public abstract void OnEnemyDead(Enemy enemy, CharacterCom? murderer);

    /// <summary>Hands control and camera to the first hero who lives. Returns false when there is none.</summary>
    internal static bool PassControl()
    {
        var next = Hero.CurrentAliveLeader;
        if (!next)
            return false;
        next.SetControled();
        Party.Watch(next);
        gameUIInterface?.SelectHero(next.index);
        return true;
    }

    /// <summary>Books the reward for a kill and lets its coins jump out.</summary>
    protected static GameReward RewardKill(Enemy enemy)
    {
        var reward = Client.Game.OnKillEnemy(enemy.enemyDef!)!;
        SceneObject? coins = GameObjectManager.Ins.coinEffectPrefab;
        if (coins)
        {
            var head = enemy.characterSkill.mountPointsDic[MountPointType.Head];
            Pool.SpawnEffect(coins, head.Position, Quaternion.FromAngles(-90, 0, 0))
                .Get<Particles>()!.Emit(Math.Clamp(reward.GoldReward / GoldPerCoin, 0, MostCoins));
        }
        uiInterface?.GetCoin(reward.GoldReward);
        return reward;
    }

    protected static bool IsBeaten(List<Enemy> wave) => wave.Count > 0 && wave.TrueForAll(enemy => !enemy || enemy.characterHealth.HP <= 0);

    public override void OnTeardown() => gameManager.StopRoutine();
}
