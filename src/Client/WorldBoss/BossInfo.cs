namespace GameClient;

/// <summary>A field on which all players fight one boss, with what they have done there so far.</summary>
public abstract class BossInfo(BossData data) : MapInfo(data)
{
    public int ID;

    /// <summary>Seconds since Monday 00:00, as is <see cref="CloseTime"/>.</summary>
    public long OpenTime;
    public long CloseTime;
    public bool IsEnter;

    /// <summary>The damage of all players together.</summary>
    public long TotalDamage;
    public long MyDamage;

    /// <summary>When the player's team fell; 0 when it need not wait.</summary>
    public long DeadTime;
    public int PlayedTimes;
    public int GemReviveTimes;

    /// <summary>0 for a player who has dealt no damage.</summary>
    public int Ranking;
    public readonly List<BossLeaderPlayer> Leader = [];
    public List<BossBuff> ActiveBuffList = [];

    /// <summary>The latest change of the leaders that the server has announced.</summary>
    public long LeaderUpdated;

    /// <summary>The change that <see cref="Leader"/> shows.</summary>
    public long _LeaderUpdated;

    public new BossData Data => (BossData)base.Data;

    public int CurrentDamageLevel => (int)(TotalDamage / Data.Life + 1);
    public long DamageSinceThisLevel => TotalDamage % Data.Life;
    public long DamageToNextLevel => Data.Life - DamageSinceThisLevel;
    public int CurrentBossLevel => Data.GetLevelByDamage(TotalDamage);

    public abstract bool IsOpening { get; }

    /// <summary>Seconds; negative once the field has closed for this week.</summary>
    public virtual int TimeBeforeOpen => 0;
    public abstract int TimeSinceOpen { get; }
    public abstract int TimeBeforeClose { get; }

    /// <summary>Seconds that the player's team still has to wait.</summary>
    public abstract int TeamReviveCD { get; }
    public abstract int GemReviveCost { get; }

    public override bool CanAutoFight => true;
    public override bool CanBoostFight => false;

    public abstract void Enter(Action<bool>? onDone);
    public abstract void Leave(Action<bool>? onDone);

    /// <param name="thisDamage">The damage that has not been reported yet.</param>
    public abstract void BattleOver(long thisDamage, Action<bool>? onDone);

    /// <summary>Begins a life of the team and spends the picked buffs.</summary>
    public abstract void Start(Action<bool>? onDone);
    public abstract void GemRevive(Action<bool>? onDone);
    public abstract void UpdateLeader(Action<bool>? onDone);
    public abstract void UpdateLeaderDamage(Action<bool>? onDone);

    public abstract void OnDamageChange(JArray args);
    public abstract void OnRankingChange(JArray args);
    public abstract void OnLeaderChange(JArray args);

    public override void GameWin(Action<bool>? onDone) => onDone?.Invoke(true);

    public override void GameFail(Action<bool>? onDone) => onDone?.Invoke(true);

    public override GameReward OnKillEnemy(EnemyDef enemy) => new();

    /// <summary>Returns the band of the player's place, or null.</summary>
    public BossReward? GetNowReward() => Ranking > 0 ? Data.RewardList.Find(band => band.Ranking >= Ranking) : null;

    public void ResetInfo()
    {
        IsEnter = false;
        TotalDamage = MyDamage = DeadTime = 0;
        PlayedTimes = GemReviveTimes = Ranking = 0;
        LeaderUpdated = _LeaderUpdated = 0;
        ActiveBuffList.Clear();
        Leader.Clear();
    }
}
