/*
 * Creates a level's enemies and takes them from hiding to death. CreateEnemy builds the fighter
 * through SetPrefabToEnemy, applies its attributes and leaves it inactive; ActiveSelf shows it,
 * and OnBattlePreparationEnter sends an approaching one to its place. The shared enemies list and
 * GameEvent tell the rest of the game who has come and who has died. enemyDef decides on boss,
 * life bar and approach; an enemy without one, made by SetPrefabToEnemy alone, counts as ordinary.
 */
namespace Game;

/// <summary>An enemy of a map's level.</summary>
public class Enemy : CharacterCom
{
    /// <summary>The living enemies.</summary>
    public static readonly List<Enemy> enemies = [];

    public EnemyDef? enemyDef;
    public Vector3 spawnPosition;

    /// <summary>The warning marker of the skill that the enemy is preparing.</summary>
    RunePreWarnBase? _preWarn;
    SceneObject? _enchantEffect;

    /// <summary>Whether he is dressed as the leader of a wave in which all are equally great.</summary>
    bool leadsWave;

    /// <summary>The enemy stays hidden until the caller shows it.</summary>
    public static Enemy? CreateEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef)
    {
        if (enemyDef.HeroInfo is not { } heroInfo)
        {
            Log.Info($"HeroInfo NUll{enemyDef.ID}");
            return null;
        }
        var enemy = SetPrefabToEnemy(CharacterManager.Ins.InsCharacterFromPreload(heroInfo.Data.Data.Prefab, pos, rot));
        // Has to be set before the attributes are applied, because OnApplyHeroInfo chooses the
        // life bar by it.
        enemy.enemyDef = enemyDef;
        var isBoss = enemyDef.BossType != BossType.Normal;
        enemy.c.ApplyAttr(heroInfo, isBoss, isBoss ? enemy.BecomeBoss : null);
        enemy.characterAi.AutoFindPath = false;
        enemy.characterAi.AutoUseSkill = true;
        // Keeps the place asked for, not the start of an approach: such an enemy is moved back 15
        // units below and later runs to this position.
        enemy.spawnPosition = pos;
        if (enemyDef.AppearMode == AppearMode.ApproachToHero)
            enemy.transform.Position -= enemy.transform.Forward * 15;
        enemy.Object.Active = false;
        return enemy;
    }

    /// <summary>Lets him stand out among his wave, though he is no stronger than the others.</summary>
    internal void LeadWave()
    {
        // ActiveSelf reads this, so LeadWave has to come before it for the pennants to appear.
        leadsWave = true;
        BossLook.GiveLeader(characterRenderer);
    }

    void BecomeBoss()
    {
        Object.Add<Boss>().EnmeyCom = this;
        Boss.OnBossComAdd?.Invoke();
    }

    public static Enemy SetPrefabToEnemy(SceneObject g)
    {
        var enemy = g.Add<Enemy>();
        enemy.c.JoinFight(CharacterUnion.Union_4, new EnemyAI(enemy.characterAi));
        enemy.characterAttack.alwaysFinishAttack = false;
        BuffImmunity.Immunity(enemy, .5f, 100, 0, "", 0);
        return enemy;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // An enemy joins the list when it is created, not when ActiveSelf shows it.
        enemies.Add(this);
        characterHealth.doDeath += DoDeath;
        characterSkill.OnSkillPrepare += (useInfo, _) => _preWarn = RunePreWarnBase.Show(characterSkill, useInfo);
        characterSkill.OnSkillInterupted += () =>
        {
            // The reference is kept after the skill is over, so IsOf checks that the marker still
            // belongs to this enemy before it is hidden.
            if (_preWarn && _preWarn.IsOf(this))
                _preWarn.Hide();
        };
    }

    protected override void OnStarted()
    {
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Enemy, this);
        if (enemyDef?.HeroInfo is not { } heroInfo)
            return;
        if (heroInfo.Data.IsHero)
            Enchant();
        if (enemyDef.BossType != BossType.Normal)
            c.ShowSkillNames(new Color32(255, 90, 90));
    }

    /// <summary>Makes an enemy with a hero's model larger and stronger.</summary>
    void Enchant()
    {
        SceneObject? effect = GameObjectManager.Ins.EnchantEffect;
        if (effect)
        {
            _enchantEffect = effect.Clone(characterSkill.mountPointsDic[MountPointType.Body]);
            _enchantEffect.Place.LocalPosition = Vector3.Zero;
            _enchantEffect.Place.LocalRotation = Quaternion.Identity;
        }
        transform.LocalScale *= CharacterManager.Ins.enemyScaleWhenIsHero;
        var factor = CharacterManager.Ins.enemyHealthFactorWhenIsHero;
        // Maximum and current health grow by the same factor, so the share of life stays the same:
        // with a factor of 3, 500 of 1000 becomes 1500 of 3000.
        characterHealth.originHPMax = characterHealth.HPMax *= factor;
        characterHealth.HP *= factor;
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        if (enemyDef is null or { BossType: BossType.Normal })
        {
            c.ShowLife(heroInfo, GameObjectManager.Ins.simpleRedProgHUDPrefab);
            return;
        }
        c.ShowLife(heroInfo, GameObjectManager.Ins.greatLifeHUDPrefab, HUDProgressBase.LightRed);
        if (characterHealth.hud)
            characterHealth.hud.InitNickName(heroInfo.Data.NameColored);
    }

    void DoDeath(CharacterCom murderer)
    {
        enemies.Remove(this);
        if (_enchantEffect)
            _enchantEffect.Destroy();
        GameEvent.Ins.OnCharacterDead(CharacterKind.Enemy, this, murderer);
    }

    /// <summary>
    /// Covers enemies that are removed without dying. After a death the entry is already gone, and
    /// removing it again does nothing.
    /// </summary>
    protected override void OnDestroyed() => enemies.Remove(this);

    public void ActiveSelf()
    {
        Object.Active = true;
        if (leadsWave)
            Object.GetOrAdd<Pennants>();
    }

    /// <summary>An enemy that approaches the heroes starts running to its spawn position.</summary>
    public void OnBattlePreparationEnter()
    {
        if (enemyDef?.AppearMode != AppearMode.ApproachToHero)
            return;
        // Runs at twice the heroes' group speed, or at its own speed when there is no group.
        if (HeroGroup.instance)
            characterControl.ChangeMoveSpeed(HeroGroup.instance.groupMoveSpeed * 2, true, 0);
        characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, spawnPosition);
    }
}
