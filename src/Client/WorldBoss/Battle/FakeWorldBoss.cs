/*
 * Create gets the model, adds the boss's components to it and applies the attributes of the enemy
 * definition. After that, damage takes two routes. A hit reaches OnDoHurt, which gives the health
 * back and books the own player's part, while a damage event leads to CheckLevelUp, which compares
 * the level for the total with the stored one. Both rely on the total in DamageInfo.
 */
namespace Game;

/// <summary>Makes a character the local copy of the shared boss: it can't die, counts the player's damage and grows with that of all.</summary>
public class FakeWorldBoss : CharacterCom
{
    const float RestoredLife = 9999999;

    /// <summary>The boss never moves, so it reaches across the whole court.</summary>
    const float Reach = 12;

    static readonly EventEnum[] damageChanges = [EventEnum.Game_WorldBoss_OnDamageChange, EventEnum.Game_GuildBoss_OnDamageChange];

    public FakeWorldBossDamageInfo DamageInfo;

    /// <summary>Null until the boss's first frame.</summary>
    public FakeWorldBossHeroDamgeInfo? HeroDamgeInfo;

    GameModeFakeWorldBoss gameMode;
    Vector3 stand;
    int _level;

    public static void Create(Vector3 pos, Quaternion rot, EnemyDef enemyDef)
    {
        var model = CharacterManager.Ins.InsCharacterFromPreload(enemyDef.HeroData.Data.Prefab, pos, rot);
        SetPrefabToWorldBoss(model).c.ApplyAttr(enemyDef.HeroInfo!, false);
        model.Get<Enemy>()!.enemyDef = enemyDef;
    }

    public static FakeWorldBoss SetPrefabToWorldBoss(SceneObject g)
    {
        g.Add<Enemy>();
        var boss = g.Add<FakeWorldBoss>();
        boss.c.JoinFight(GameModeFakeWorldBoss.BossSide, new AIBase(boss.characterAi));
        boss.characterAi.AutoFindPath = boss.characterAi.AutoUseSkill = true;
        boss.characterControl.agent.Areas = BattleGround.Everywhere;
        boss.characterControl.DisableAgent();
        boss.characterRenderer.IsGreatDemon = true;
        g.Add<ChangeOfForm>();
        return boss;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        gameMode = GameModeFakeWorldBoss.Ins!;
        gameMode.Boss = this;
        Client.EventMgr.Listen(this, OnDamageChange, damageChanges);
        // The constructor already works out the floor from the own player's ledger, so the mode's
        // MinePlayer must be set by now. With a life of 1000, a total of 2500 gives floor 3 with
        // half of it left.
        DamageInfo = new(gameMode.worldBossData.Life, gameMode.worldBossInfo.TotalDamage);
        gameMode.uiInterface?.ShowBossHP(gameMode.bossEnemyDef, DamageInfo);
        SetLevel(gameMode.worldBossData.GetLevelByDamage(DamageInfo.Damage));
    }

    protected override void OnStarted()
    {
        stand = transform.Position;
        characterHealth.doHurt += OnDoHurt;
        // Subscribes to doHurt after OnDoHurt, so a hit is already booked, and a change of floor
        // announced, when the count per hero takes it.
        HeroDamgeInfo = new(c);
    }

    /// <summary>Whoever breaks the boss's immunity still can't pull it away.</summary>
    protected override void OnLateFrame() => transform.Position = stand;

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        if (characterHealth.hud)
            characterHealth.hud.HideHud();
        characterAttack.attackRadius = Reach;
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
        characterBuff.BuffSpecialSkillImmunity.Start(-1, BuffSpecialSkillImmunity.BossIcon);
    }

    void OnDoHurt(CharacterCom suffer, float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        // Booking comes before OnDamgeChange below, which reads the sum to find the floor. The
        // cast drops fractions: a hit of 99.9 books 99.
        var mine = gameMode.MinePlayer!;
        if (murderer && mine.CurrentHeros.Contains(murderer.c))
            mine.DamageOnClient += (long)damage;
        characterHealth.HP += damage;
        if (characterHealth.HP <= 0)
            characterHealth.HP = RestoredLife;
        DamageInfo.OnDamgeChange();
    }

    void OnDamageChange(EventEnum type, object[] args) => CheckLevelUp();

    public void CheckLevelUp()
    {
        // The level only rises here. A jump from 3 to 5 is taken in one go, with a single faint
        // and a single egg carrier.
        var level = gameMode.worldBossData.GetLevelByDamage(DamageInfo.Damage);
        // A fight that is over or replaced has given up its enemy's hero.
        if (level <= _level || gameMode.gameManager.gameIsOver || gameMode.bossEnemyDef.HeroInfo is not { } heroInfo)
            return;
        // Must precede ApplyAttr, which is given the same HeroInfo and would otherwise get it with
        // the old level.
        SetLevel(level);
        c.ApplyAttr(heroInfo, true);
        BuffFaint.Faint(this, gameMode.mod.BossFaintTime, "", 0);
        gameMode.ReleaseEggCarrier();
    }

    void SetLevel(int level)
    {
        _level = level;
        gameMode.bossEnemyDef.HeroInfo!.Level.SetLevel(level);
    }
}
