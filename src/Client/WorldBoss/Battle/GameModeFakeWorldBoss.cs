using System.Collections;

namespace Game;

/// <summary>
/// The fight against a local copy of the world boss. The copy never dies; the damage that the player's heroes deal goes to the
/// server, and the fight lasts until the field closes or the player leaves.
/// </summary>
public class GameModeFakeWorldBoss : GameModeBase
{
    public const CharacterUnion BossSide = (CharacterUnion)0x8000;

    const string BulletPush = "WorldBossBulletMsg.OnMsg";
    const float ExtraReach = 2.5f;
    const int MyUnion = 1;
    const int OthersUnion = 2;
    const float EggIntervalMin = 5;
    const float EggIntervalMax = 15;
    const float CarrierDistance = 2.2f;

    /// <summary>Seconds by which the fight's clock may differ from the server's before it is set right.</summary>
    const int ClockTolerance = 2;

    const int roomMaxPlayer = 3;
    const int playerTeamMember = 5;
    const int perTeamMember = 1;
    const float mineHeroActDelay = 1;

    public static GameModeFakeWorldBoss? Ins { get; private set; }

    /// <summary>The server module of the mode's own requests.</summary>
    public string ModeName;
    public IWorldBossUI? uiInterface;
    public FakeWorldBoss? Boss;
    public EggCarrier? Carrier;
    public EnemyDef bossEnemyDef;
    public BossData worldBossData;
    public BossInfo worldBossInfo;
    public ModBoss mod;
    public readonly Dictionary<string, FakeWorldBossPlayer> OtherPlayer = [];

    /// <summary>Null until the mode has started.</summary>
    public FakeWorldBossPlayer? MinePlayer;

    readonly List<SkillBase> buffs = [];

    static TeamInfo Team => Client.Game.GameInfo.Team!;

    public override void OnWake()
    {
        Ins = this;
        uiInterface = gameUIInterface as IWorldBossUI;
        mod = Client.WorldBoss;
        ModeName = "WorldBoss";
    }

    public override void OnModeStart()
    {
        OnStartGame();
        CharacterAttack.extraAttackDistance = CharacterSkill.extraSkillUseDistance = ExtraReach;
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        if (Client.Game.MapInfo is not BossInfo field)
            return;

        worldBossInfo = field;
        worldBossData = field.Data;
        gameManager.AreaTime = field.TimeBeforeClose;
        PreloadPrefabs();
        GetMyFightInfo();
        SpawnCharacters();
        AppearOutOfBlack();
        RegisterRpc();
        UIInterface.ToggleAutoAttack(true);
        // The screen is older than the manager, which has not heard that it is shown.
        gameManager.ShowGame(true);
        SendEnterRoomMessage();
        InitBossEgg();
    }

    /// <summary>The field is open for hours, in which slow frames or a sleeping machine would let the fight outlast it.</summary>
    public override void OnFrame()
    {
        if (MinePlayer != null && Math.Abs(gameManager.AreaTime - worldBossInfo.TimeBeforeClose) > ClockTolerance)
            gameManager.AreaTime = worldBossInfo.TimeBeforeClose;
    }

    void PreloadPrefabs()
    {
        var groups = worldBossInfo.LevelData!.EnemyGroups;
        bossEnemyDef = groups[0].Enemys[0];
        var fighters = groups.SelectMany(group => group.Enemys).Select(enemy => enemy.HeroData).Concat(Team.Heros.OfType<HeroInfo>().Select(hero => hero.Data));
        CharacterManager.Ins.LoadPreloadPrefabs([.. fighters.Select(fighter => fighter.Data.Prefab)]);
    }

    void GetMyFightInfo() => MinePlayer = new(Client.Me.PlayerID, Client.Me.Nickname, [[.. Team.Heros]], true, MyUnion);

    void SpawnCharacters()
    {
        StartRoutine(SpawnOwnTeam());
        WorldBossRoadLine.Ins.CreateBoss(bossEnemyDef);
    }

    IEnumerator SpawnOwnTeam()
    {
        yield return Wait.Seconds(mineHeroActDelay);
        if (gameManager.gameIsOver)
            yield break;
        MinePlayer!.TrySpawnNextTeam(false);
        UpdateWorldBossBuffs();
        SpawnArtifactSkill();
    }

    static void AppearOutOfBlack()
    {
        MainUICameraFade.instance?.FadeIn(Color.Black, mineHeroActDelay);
    }

    static void RegisterRpc() => Client.DataPack.RegisterRPC(BulletPush,
        args => Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossBulletMsg, new BulletScreenMsg(args[0].AsObject())));

    /// <summary>Asks for the players who fight beside this one. The fight goes on without them when that fails.</summary>
    public void SendEnterRoomMessage()
    {
        var top = Team.Heros.OfType<HeroInfo>().MaxBy(hero => hero.Level.Level)!;
        JArray arguments = [worldBossInfo.ID, top.Data.ID, .. JArray.From(Team.Heros, hero => hero?.Data.ID)];
        Client.DataPack.Request(ModeName, "EnterRoom", arguments, reply =>
        {
            if (Ins != this || gameManager.gameIsOver)
                return;
            SpawnCharacters(reply[0].AsArray());
            gameUIInterface?.ShowPlayUi(true);
        }, silent: true);
    }

    /// <summary>Adds the other players of a room.</summary>
    public void SpawnCharacters(JArray players)
    {
        foreach (var entry in players.Take(roomMaxPlayer))
        {
            var id = entry["PlayerID"].AsString();
            if (id == MinePlayer!.PlayerId || OtherPlayer.ContainsKey(id))
                continue;
            var teams = ReadTeams(new(entry["HeroInfo"].AsObject()), entry["Team"].AsArray());
            var player = OtherPlayer[id] = new(id, entry["PlayerName"].OptString(), teams, false, OthersUnion);
            player.TrySpawnNextTeam(true);
            player.OnHeroSpawn += ShowOtherPlayers;
        }
        ShowOtherPlayers();
    }

    /// <summary>Lets the portraits follow who comes and falls.</summary>
    void ShowOtherPlayers() =>
        uiInterface?.ShowOtherPlayersInfo([.. OtherPlayer.Values.Select(FakeWorldBossPlayerInfo.Of).OfType<FakeWorldBossPlayerInfo>()]);

    /// <param name="model">The hero whose growth all heroes of that player get.</param>
    static List<List<HeroInfo?>> ReadTeams(HeroInfo model, JArray ids) =>
    [
        .. Enumerable.Range(0, playerTeamMember)
            .Select(slot => ids.ElementAtOrDefault(slot)?.GetInt() is { } id
                ? new HeroInfo(id, model.Rank, model.Rating, model.Level, model.Level.Exp, 0, 0, 1, null)
                : null)
            .Chunk(perTeamMember)
            .Select(wave => wave.ToList()),
    ];

    public void InitBossEgg()
    {
        if (gameUIInterface is not IEggsShower shower)
            return;
        EggsSpawner.Ins.Init(EggIntervalMin, EggIntervalMax, shower, new WorldBossEggsContainer());
        EggsSpawner.Ins.StartSpawn();
    }

    /// <summary>The carrier is the enemy of the level's second group. There is at most one on the court.</summary>
    public void ReleaseEggCarrier()
    {
        if (Carrier && Carrier.characterHealth.isAlive || worldBossInfo.LevelData!.EnemyGroups is not [_, { Enemys: [var carrier] }])
            return;
        var boss = Boss!.transform;
        Carrier = EggCarrier.Create(boss.Position + boss.Forward * CarrierDistance, boss.Rotation, carrier);
    }

    // The other players fight on.
    public override void PauseGame() { }
    public override void ResumeGame() { }

    public override void OnStartGame()
    {
        if (gameManager.gameIsOver)
            return;
        // The loading page has covered the first fade.
        AppearOutOfBlack();
        gameManager.gameStarted = true;
        gameManager.ResumeHoldGame();
        gameManager.NotInBattle = false;
    }

    /// <summary>Casts the buffs that were spent on this life of the team, in place of those of the last one.</summary>
    public void UpdateWorldBossBuffs()
    {
        foreach (var buff in buffs)
            buff.Despawn();
        buffs.Clear();
        foreach (var buff in worldBossInfo.ActiveBuffList)
        {
            var template = GameObjectUtility.LoadSkillFromUpdate(buff.Skill.Data.Prefab);
            if (template)
                buffs.Add(SkillBase.SpawnSkill(template, UseOf(template, buff.Skill, MinePlayer!.GetAliveCharacter()), false));
        }
    }

    /// <summary>Describes the use of a skill that belongs to no hero, for the player's side.</summary>
    internal static SkillInfo UseOf(SkillBase template, GameClient.SkillInfo skill, CharacterCom? user) =>
        new([.. Enumerable.Range(0, skill.GetEffectParamCount()).Select(skill.GetEffectParam)],
            template.affectUnionType == AffectUnionType.Enemy ? BossSide : CharacterUnion.Union_2)
        {
            user = user,
            attackEarning = skill.AttackEarnings,
            ClientInfo = skill,
        };

    public void OnCharacterDead(CharacterKind type, CharacterCom character, CharacterCom? murderer)
    {
        if (type == CharacterKind.Hero)
        {
            if (MinePlayer!.Rests)
                GameEvent.Ins.OnRest();
            MinePlayer.OnHeroDead(character, murderer);
        }
        else if (character is WorldBossOtherHero hero)
        {
            OtherPlayer.Values.FirstOrDefault(player => player.PlayerName == hero.NickName)?.OnHeroDead(character, murderer);
            ShowOtherPlayers();
        }
    }

    public override void OnCloseGame()
    {
        Client.DataPack.RemoveRPC(BulletPush);
        if (MinePlayer == null)
            return;
        MinePlayer.OnGameOver();
        // After a time-up everything has been settled.
        if (gameManager.gameIsOver)
            return;

        if (MinePlayer.state is FakeWorldBossPlayer.State.Playing or FakeWorldBossPlayer.State.WaitHeroCD)
            Settle();
        else if (MinePlayer.DamageOnClient > 0)
            MinePlayer.ReportDamage(null);
        LeaveRoom();
        // The scene lives on until the next one is loaded.
        gameManager.GameOver();
    }

    public override void GameTimeUp()
    {
        Settle();
        LeaveRoom();
        HoldGame();
    }

    public override void GameTimeUpDelay() => Client.Game.GameTimeUp();

    void Settle() => worldBossInfo.BattleOver(MinePlayer!.TakeUnsentDamage(), null);

    void LeaveRoom() => Client.DataPack.Request(ModeName, "LeaveRoom", [worldBossInfo.ID], _ =>
    {
        if (Client.Config.IsLogEnable)
            Log.Info("离开房间成功");
    }, silent: true);

    public override void OnTeardown()
    {
        MinePlayer?.OnGameOver();
        CharacterAttack.extraAttackDistance = CharacterSkill.extraSkillUseDistance = 0;
        gameManager.gameStarted = false;
        gameManager.gameIsOver = true;
        if (Ins == this)
            Ins = null;
    }
}
