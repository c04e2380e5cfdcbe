namespace Game;

/// <summary>An enemy of a map's level.</summary>
public class Enemy : CharacterCom
{
    /// <summary>The living enemies.</summary>
    public static readonly List<Enemy> enemies = [];

    static readonly SceneObject? landing = UResources.Load<SceneObject>("effect/stamp");

    public EnemyDef? enemyDef;
    public Vector3 spawnPosition;

    /// <summary>The warning marker of the skill that the enemy is preparing.</summary>
    RunePreWarnBase? _preWarn;
    SceneObject? _enchantEffect;

    Likeness? likeness;

    /// <summary>Whether he is dressed as the leader of a wave in which all are equally great.</summary>
    bool leadsWave;

    /// <summary>Whether he is seen although his own object is still off.</summary>
    internal bool AwaitsHeroes => likeness;

    /// <summary>The enemy stays hidden until the caller shows it.</summary>
    public static Enemy? CreateEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef)
    {
        if (enemyDef.HeroInfo is not { } heroInfo)
        {
            Log.Info($"HeroInfo NUll{enemyDef.ID}");
            return null;
        }
        var enemy = SetPrefabToEnemy(CharacterManager.Ins.InsCharacterFromPreload(heroInfo.Data.Data.Prefab, pos, rot));
        enemy.enemyDef = enemyDef;
        var isBoss = enemyDef.BossType != BossType.Normal;
        enemy.c.ApplyAttr(heroInfo, isBoss, isBoss ? enemy.BecomeBoss : null);
        enemy.characterAi.AutoFindPath = false;
        enemy.characterAi.AutoUseSkill = true;
        enemy.spawnPosition = pos;
        if (enemyDef.AppearMode == AppearMode.ApproachToHero)
            enemy.transform.Position -= enemy.transform.Forward * 15;
        enemy.Object.Active = false;
        return enemy;
    }

    /// <summary>Lets those who are on their way see who waits for them.</summary>
    /// <param name="turn">How many come before him.</param>
    internal void AwaitHeroes(int turn)
    {
        if (enemyDef!.AppearMode == AppearMode.ApproachToHero || characterRenderer.MainRenderer is not Figure body)
            return;
        var shown = new SceneObject("Waiting") { Layer = body.Object.Layer };
        shown.Place.LocalScale = body.Place.WorldScale;
        shown.Add<Animator>().Machine = characterState.animator.Machine;
        var figure = shown.Add<Figure>();
        (figure.Look, figure.SharedMaterials, figure.FacesViewer) = (body.Look, body.SharedMaterials, body.FacesViewer);
        likeness = shown.Add<Likeness>();
        (likeness.Fighter, likeness.Turn) = (characterRenderer, turn);
    }

    /// <summary>Lets him stand out among his wave, though he is no stronger than the others.</summary>
    internal void LeadWave()
    {
        leadsWave = true;
        if (characterState.heroInfo!.Data.ID > 9018 && characterRenderer.MainRenderer is Figure figure)
            figure.Look = Boss.Dress(figure.Look!, "");
    }

    /// <summary>The leader of a wave begins the fight with a leap, and those near to where he lands stagger.</summary>
    internal void Challenge()
    {
        const float before = .25f, seconds = .4f, height = .6f, reach = 5.5f, force = .5f, pain = .4f;
        if (!leadsWave && !Object.Get<Boss>() || Object.Get<BossGestures>() || !GameManager.ins.IsShow)
            return; // A great demon has gestures of his own.
        CallLater(() =>
        {
            if (!characterHealth.isAlive || HighLightCamera.IsTaken)
                return;
            characterRenderer.LeapUp(seconds, height);
            characterRenderer.Feel("fierce", 2 * seconds);
            CallLater(Land, seconds);
        }, before);

        void Land()
        {
            if (!characterHealth.isAlive)
                return;
            if (landing)
                Pool.SpawnEffect(landing, characterRenderer.Standing);
            foreach (var hero in Party.Heroes(alive: true))
                if (hero.characterRenderer.WayFrom(characterRenderer) is { Length: < reach } way)
                {
                    hero.characterRenderer.ThrowBack(way.Normalized, force);
                    hero.characterRenderer.Feel("hurt", pain);
                }
        }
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
        enemies.Add(this);
        characterHealth.doDeath += DoDeath;
        characterSkill.OnSkillPrepare += (_, slot) => HighLightCamera.OnSkill(this, slot);
        characterSkill.OnSkillPrepare += (useInfo, _) => _preWarn = RunePreWarnBase.Show(characterSkill, useInfo);
        characterSkill.OnSkillInterupted += () =>
        {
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
        c.ShowSkillNames(enemyDef.BossType == BossType.Normal ? null : new Color32(255, 90, 90));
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

    protected override void OnDestroyed()
    {
        enemies.Remove(this);
        DropLikeness();
    }

    public void ActiveSelf()
    {
        if (likeness)
            likeness!.Meet(); // The first of a wave wakes in the moment in which the heroes arrive.
        DropLikeness();
        Object.Active = true;
        if (leadsWave)
            Object.GetOrAdd<Pennants>();
    }

    void DropLikeness()
    {
        if (!likeness)
            return;
        likeness.Object.DestroyNow();
        likeness = null;
    }

    /// <summary>Shows the enemy with the effect of its appear mode.</summary>
    /// <param name="index">The enemy's position in the wave.</param>
    public void Appear(int index, bool isHeard)
    {
        const float emerging = .6f;
        var seen = transform.Position + characterRenderer.Aside;
        if (likeness && !Object.Get<BossGestures>()) // He has been seen on the way. Only a great demon makes an entrance.
        {
            CallLater(ActiveSelf, enemyDef!.AppearMode == AppearMode.AppearWithSmoke ? emerging : 0);
            return;
        }
        if (enemyDef!.AppearMode == AppearMode.AppearWithSmoke)
        {
            var turn = index is 2 or 4 ? Quaternion.FromAngles(0, 180, 0) : Quaternion.Identity;
            SceneObject? smoke = GameObjectManager.Ins.EnemySpawnWithSmokeEffect;
            if (smoke)
                Pool.SpawnEffect(smoke, seen, transform.Rotation * turn);
            CallLater(ActiveSelf, emerging);
            return;
        }
        SceneObject? effect = GameObjectManager.Ins.EnemySpawnEffect;
        if (effect && Pool.SpawnEffect(effect, seen).Get<SoundSource>() is { } sound)
            sound.Active = isHeard;
        ActiveSelf();
    }

    /// <summary>An enemy that approaches the heroes starts running to its spawn position.</summary>
    public void OnBattlePreparationEnter()
    {
        if (enemyDef?.AppearMode != AppearMode.ApproachToHero)
            return;
        if (HeroGroup.instance)
            characterControl.ChangeMoveSpeed(HeroGroup.instance.groupMoveSpeed * 2, true, 0);
        characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, spawnPosition);
    }
}
