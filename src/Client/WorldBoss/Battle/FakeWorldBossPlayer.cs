using System.Collections;

namespace Game;

/// <summary>
/// A player in the boss fight, whose teams come, fall and come again. The own player also keeps the ledger of damage: an amount is
/// unsent, on its way or confirmed, and goes back to unsent when its request fails.
/// </summary>
public class FakeWorldBossPlayer : IEggsGetter
{
    public enum State { Playing, WaitHeroCD, WaitTeamCD, WaitClientCallback }

    const float ReportSeconds = 5;
    const long SmallestReport = 100;
    const float GemReviveSeconds = .5f;
    const float RetrySeconds = 3;

    static readonly float[] slotOffsets = [0, -3, 3, -6, 6];
    static readonly EventEnum[] gemRevives = [EventEnum.Game_WorldBoss_GemRevive, EventEnum.Game_GuildBoss_GemRevive];

    /// <summary>The teams in the order in which they fight; empty slots are null.</summary>
    public readonly List<List<HeroInfo?>> TeamInfosList;
    public readonly string PlayerId;
    public readonly string PlayerName;
    public readonly bool IsMine;

    /// <summary>The number of the side's bit.</summary>
    public readonly int Union;
    public readonly List<Character> CurrentHeros = [];
    public readonly List<HeroInfo> MyAliveHeros = [];

    public long DamageOnClient;
    public long DamageOnBuffer;
    public long DamageOnServer;

    readonly GameModeFakeWorldBoss mode = GameModeFakeWorldBoss.Ins!;
    float _cdTimer;
    int _currentTeamIndex = -1;
    Place? spawnTransform;

    public event Action? OnHeroSpawn;

    public FakeWorldBossPlayer(string playerId, string playerName, List<List<HeroInfo?>> teamInfos, bool isMine, int union)
    {
        PlayerId = playerId;
        PlayerName = playerName;
        TeamInfosList = teamInfos;
        IsMine = isMine;
        Union = union;
        mode.gameManager.update += Update;
        if (!isMine)
            return;

        DamageOnServer = Field.MyDamage;
        foreach (var revive in gemRevives)
            Client.EventMgr.AddListener(revive, OnGemRevive);
        mode.StartRoutine(Report());
    }

    public State state { get; private set; }

    BossInfo Field => mode.worldBossInfo;

    /// <summary>Only the own player has countdowns on the screen.</summary>
    IWorldBossUI? Screen => IsMine ? mode.uiInterface : null;

    int SecondsLeft => (int)_cdTimer + 1;

    /// <summary>Replies may arrive after the end.</summary>
    bool IsFightOver => mode.gameManager.gameIsOver;

    public long TotalDamage() => DamageOnClient + DamageOnBuffer + DamageOnServer;

    void Update()
    {
        mode.gameManager.WaitTeamRevive = state != State.Playing;
        if (IsFightOver)
            return;
        if (state == State.WaitHeroCD)
            AwaitHero();
        else if (state == State.WaitTeamCD)
            AwaitTeam();
    }

    void AwaitHero()
    {
        Screen?.UpdateWaitingTime(SecondsLeft);
        _cdTimer -= Time.Delta;
        if (_cdTimer <= 0)
            TrySpawnNextTeam(false);
    }

    void AwaitTeam()
    {
        Screen?.UpdateTeamWaitingTime(SecondsLeft);
        _cdTimer -= Time.Delta;
        if (!IsMine && _cdTimer > 0)
            _cdTimer -= RandomStream.Rules.Range(0, _cdTimer / 5);
        if (_cdTimer > 0)
            return;

        if (IsMine)
        {
            state = State.WaitClientCallback;
            Field.Start(OnRestarted);
        }
        else
            ReSpawn();
    }

    void OnRestarted(bool success)
    {
        if (IsFightOver)
            return;
        if (!success)
        {
            BeginWait(State.WaitTeamCD, RetrySeconds);
            return;
        }
        Screen?.CloseTeamWaitingTime();
        ReSpawn();
        mode.UpdateWorldBossBuffs();
    }

    void BeginWait(State wait, float seconds)
    {
        state = wait;
        _cdTimer = seconds;
    }

    void OnGemRevive(EventEnum type, object[] args) => _cdTimer = GemReviveSeconds;

    public void ReSpawn()
    {
        _currentTeamIndex = -1;
        state = State.Playing;
        TrySpawnNextTeam(false);
    }

    /// <param name="fakeAlreadyInRoom">The team has been there before the player came, so it gets no protection.</param>
    public void TrySpawnNextTeam(bool fakeAlreadyInRoom)
    {
        if (isGameOver())
        {
            OnHeroDead(null, null);
            return;
        }
        state = State.Playing;
        Screen?.CloseWaitingTime();
        SpawnNextTeam(TeamInfosList[_currentTeamIndex], fakeAlreadyInRoom);
    }

    /// <summary>Moves on to the next team that has a hero, and returns true when there is none.</summary>
    public bool isGameOver()
    {
        while (++_currentTeamIndex < TeamInfosList.Count)
            if (!FakeWorldBossPlayerTool.isNullTeam(TeamInfosList[_currentTeamIndex]))
                return false;
        return true;
    }

    public void SpawnNextTeam(List<HeroInfo?> heroInfos, bool fakeAlreadyInRoom)
    {
        DestoryCurrentHeros();
        if (!spawnTransform)
            spawnTransform = WorldBossRoadLine.Ins.PlayerSpawnPoint.GetNextPosition(IsMine);
        if (!spawnTransform)
            return;

        foreach (var (slot, info) in heroInfos.Take(slotOffsets.Length).Index())
        {
            if (info == null)
                continue;
            var position = spawnTransform.ToWorld(new(slotOffsets[slot], 0));
            var model = UResources.Load<SceneObject>("hero/" + info.Data.Data.Prefab)!.Clone(position, Quaternion.Looking(mode.Boss!.transform.Position - position));
            var hero = IsMine ? JoinAsOwn(model, info, slot) : JoinAsOther(model, info);
            // Without this a hero would break off each swing that is made from the mode's extra distance.
            hero.characterAttack.alwaysFinishAttack = true;
            // Leaps would gather everybody at the boss's feet, where nobody can be told.
            hero.characterAi.AI?.Post = position;
            CurrentHeros.Add(hero.c);
            MyAliveHeros.Add(info);
            if (fakeAlreadyInRoom)
                continue;
            BuffImmunity.Immunity(hero, mode.mod.HeroGodTime, 100, 0, GameObjectManager.Ins.commonInvicibleEffect, 0);
            Arrive(hero);
        }
        OnHeroSpawn?.Invoke();
    }

    /// <summary>Light bursts where somebody lands who comes to the court.</summary>
    static void Arrive(CharacterCom hero)
    {
        const float seconds = .4f;
        hero.CallLater(() =>
        {
            if (hero is WorldBossOtherHero guest)
                guest.Shine("effect/ally");
            else
                hero.characterRenderer.ShowAtFeet(GameObjectManager.Ins.HeroSpawnEffect);
        }, seconds);
    }

    CharacterCom JoinAsOwn(SceneObject model, HeroInfo info, int slot)
    {
        var hero = Hero.CreateHero(model, info, slot);
        hero.characterState.union = hero.characterAttack.allyUnion = (CharacterUnion)(1 << Union);
        hero.characterAttack.enemyUnion = GameModeFakeWorldBoss.BossSide;
        hero.characterAi.AutoUseSkill = true;
        hero.characterHealth.dropAfterDeath = false; // He still rests at the edge of the court.
        // The portraits below the fight show it, and so many bars would hide the boss.
        if (hero.characterHealth.hud)
            hero.characterHealth.hud.HideHud();
        return hero;
    }

    CharacterCom JoinAsOther(SceneObject model, HeroInfo info)
    {
        var hero = WorldBossOtherHero.SetPrefabToWorldBossOtherPlayer(model);
        hero.c.ApplyAttr(info, false);
        hero.SetNickName(PlayerText.Line(PlayerName), PlayerName);
        return hero;
    }

    /// <summary>Whether his team has fallen and hasn't come back yet.</summary>
    internal bool Rests => CurrentHeros.Count > 0 && isAllMyHeroDied();

    public bool isAllMyHeroDied() => !CurrentHeros.Exists(hero => hero.characterHealth.isAlive);

    /// <param name="hero">Null when no team is left to spawn.</param>
    public void OnHeroDead(CharacterCom? hero, CharacterCom? murderer)
    {
        if (IsFightOver || !isAllMyHeroDied())
            return;
        if (IsMine)
            ReportWipe();
        else if (hero)
            BeginWait(State.WaitHeroCD, mode.mod.HeroReviveCD);
        else
            BeginWait(State.WaitTeamCD, mode.mod.TeamReviveCD);
    }

    void ReportWipe()
    {
        var damage = TakeUnsentDamage();
        Field.BattleOver(damage, success =>
        {
            Book(damage, success);
            if (IsFightOver)
                return;
            if (success)
            {
                BeginWait(State.WaitTeamCD, mode.mod.TeamReviveCD);
                Screen?.ShowTeamWaitingTime(SecondsLeft);
            }
            else
                mode.gameManager.CallLater(() => OnHeroDead(null, null), RetrySeconds);
        });
    }

    /// <summary>Marks the unsent damage as on its way, and returns it.</summary>
    internal long TakeUnsentDamage()
    {
        var damage = DamageOnClient;
        DamageOnClient = 0;
        DamageOnBuffer += damage;
        return damage;
    }

    void Book(long damage, bool isConfirmed)
    {
        DamageOnBuffer -= damage;
        if (isConfirmed)
            DamageOnServer += damage;
        else
            DamageOnClient += damage;
    }

    IEnumerator Report()
    {
        yield return Wait.Seconds(ReportSeconds);
        while (DamageOnClient < SmallestReport)
            yield return Wait.Seconds(1);
        if (IsFightOver)
            yield break;
        ReportDamage(() =>
        {
            if (!IsFightOver)
                mode.StartRoutine(Report());
        });
    }

    internal void ReportDamage(Action? onDone)
    {
        var damage = TakeUnsentDamage();
        Client.DataPack.Request(mode.ModeName, "ReportDamage", [Field.ID, damage], null, success =>
        {
            Book(damage, success);
            if (!success)
                Log.Warning("汇报伤害失败");
            else if (Client.Config.IsLogEnable)
                Log.Info($"汇报伤害成功{TotalDamage()}");
            onDone?.Invoke();
        }, silent: true, mustArrive: true);
    }

    public void GetEggs(WorldBossEgg egg)
    {
        var user = GetAliveCharacter();
        if (!user || IsFightOver)
            return;
        var template = GameObjectUtility.LoadSkillFromUpdate(egg.SkillData.Prefab);
        if (!template)
            return;
        var use = GameModeFakeWorldBoss.UseOf(template, new(egg.EggID), user);
        use.target = CharacterManager.Ins.FindNearstEneny(user);
        SkillBase.SpawnSkill(template, use, true);
    }

    /// <summary>Returns the first living hero of the own player, whichever player is asked.</summary>
    public CharacterCom? GetAliveCharacter() =>
        mode.MinePlayer!.CurrentHeros.Find(hero => hero && hero.characterHealth.isAlive) is var alive && alive ? alive.coms[0] : null;

    public void OnGameOver()
    {
        foreach (var revive in gemRevives)
            Client.EventMgr.RemoveListener(revive, OnGemRevive);
    }

    public void Leave()
    {
        if (!IsMine && spawnTransform)
            WorldBossRoadLine.Ins.PlayerSpawnPoint.ReleasePosition(spawnTransform);
        spawnTransform = null;
        DestoryCurrentHeros();
    }

    public void DestoryCurrentHeros()
    {
        foreach (var hero in CurrentHeros)
            if (hero)
                hero.Object.Destroy();
        MyAliveHeros.Clear();
        CurrentHeros.Clear();
    }
}
