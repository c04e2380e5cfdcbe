namespace Game;

/// <summary>Finds a fighter's target and strikes it, swing after swing.</summary>
public class CharacterAttack : CharacterCom
{
    /// <summary>Added to the attack range of every fighter.</summary>
    public static float extraAttackDistance;

    /// <summary>The attacks per second at which the clips play at their natural speed.</summary>
    public float baseAttackRate = 1;
    public List<CharacterAttackSlot> AttackSlots = [];

    /// <summary>Chases a target that is out of reach instead of giving it up.</summary>
    public bool lockTarget;

    /// <summary>When set, the range is checked only at the end of a swing.</summary>
    public bool alwaysFinishAttack;
    public float attackRadius = 2, alertRadius = 10;

    /// <summary>The sides that the fighter attacks and belongs to. The two layer fields are masks of the same.</summary>
    public CharacterUnion enemyUnion, allyUnion;
    public int attackLayer, allyLayer;

    /// <summary>Attacks per second, from the hero's data.</summary>
    public float originAttackSpeed;

    /// <summary>Seconds from the start of a combo's last swing to the next combo; -1 means no pause.</summary>
    public float AttackCd, AttackCdTimer;
    public bool LastAttack;

    /// <summary>Whether the last swing of a combo is over and the next combo has not begun.</summary>
    internal bool RestsAfterCombo => LastAttack && AttackCdTimer >= LengthOf(AttackSlots.Count - 1) && characterState.IsCurrentState(CharacterFSM.State.Attack);

    /// <summary>The swings that the fighter has begun.</summary>
    public int Swings { get; private set; }

    /// <summary>Pairs of the current value with buffs and the original value from the hero.</summary>
    public float Power, originPower, Critical, originCritical, Hit, OriginHit, CriticalLv, OriginCriticalLv, DeArmor, OriginDeArmor;

    /// <summary>The damage of a normal attack as a factor of <see cref="Power"/>.</summary>
    public float atackEarning;

    /// <summary>Added to the chance that this fighter is hit critically.</summary>
    public float ExtraBeCritical;

    public CharacterCom? attackTarget, lastAttackTarget;

    /// <summary>A target chosen by the player, which is preferred to the automatic one.</summary>
    public CharacterCom? ForceAttackTarget;
    public int nowAttackCounter;
    public bool AutoFindTarget = true;
    public float extraHurtAlertRadius = 35, extraAlertTimer, extraAlertTime = .2f;
    public bool extraAlert;

    /// <summary>Raised when the idle fighter has found a target.</summary>
    public Action<CharacterCom>? doFindTarget;

    /// <summary>Raised at the start of every swing.</summary>
    public Action? DoAttack;
    public Dictionary<CharacterUnion, List<CharacterCom>> enemyInRadius = [];

    /// <summary>
    /// When set, hits deal <see cref="DirectDamagePercentage"/> of the target's maximum life instead of the formula's damage.
    /// </summary>
    public bool DirectDamage;
    public float DirectDamagePercentage = .5f;
    public Hatred? Hatred;

    float _originAlertRadius, _animationSpeed = 1, _attackSpeedMul = 1;

    /// <summary>A hit slows the swing down until this time.</summary>
    double _slowUntil;
    bool _isSlow;

    Animator Animator => characterState.animator;
    CharacterAttackSlot CurrentSlot => AttackSlots[nowAttackCounter];
    float LengthOf(int slot) => Animator.ClipIn(CharacterState.Attacks[slot])!.Length;

    protected override void OnCreated()
    {
        base.OnCreated();
        characterState.doAttackEnd += OnAttackEndManual;
        DoAttack += () => Swings++;
    }

    protected override void OnStarted()
    {
        _originAlertRadius = alertRadius;
        Hatred = new(this);
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        var data = heroInfo.Data.Data;
        Power = originPower = heroInfo.FightAttr.Attack * (applyIntensity ? Client.Game.MapInfo!.AttrFactor.Attack : 1);
        InitAttackRate(data.AttackRate);
        attackRadius = data.AttackRange;
        if (alertRadius < attackRadius)
            alertRadius = attackRadius + 2;
        atackEarning = data.Earnings;
        var buff = heroInfo.FightBuff;
        Critical = originCritical = buff.Critical;
        Hit = OriginHit = buff.Hit;
        CriticalLv = OriginCriticalLv = buff.CriticalLv;
        DeArmor = OriginDeArmor = buff.DeArmor;
        if (atackEarning == 0)
            Log.Error($"英雄:{data.Name} 收益为0,！！！！！！请检查数值");
    }

    void InitAttackRate(float rate)
    {
        if (rate > baseAttackRate)
            AttackCd = -1;
        else
            AttackCd = AttackCdTimer = .5f / rate + LengthOf(AttackSlots.Count - 1);
        originAttackSpeed = rate;
        ChangeAttackSpeed(rate);
    }

    public void ChangeAttackSpeed(float targetAttackRate)
    {
        _attackSpeedMul = targetAttackRate / originAttackSpeed;
        _animationSpeed = targetAttackRate / baseAttackRate;
        if (characterState.IsCurrentState(CharacterFSM.State.Attack))
            Animator.Speed = _animationSpeed;
    }

    public override void OnFinishApplyHeroInfo()
    {
        for (var i = 0; i < AttackSlots.Count; i++)
            AttackSlots[i].InitAttackSlot(this, i);
    }

    protected override void OnFrame()
    {
        EndAlert();
        if (attackTarget && !attackTarget.characterHealth.isAlive)
            GiveUp();
        AttackCdTimer += Time.Delta * _attackSpeedMul;
        if (AutoFindTarget && characterState.IsCurrentState(CharacterFSM.State.Idle))
            SeekTarget();
        else if (characterState.IsCurrentState(CharacterFSM.State.Attack))
        {
            if (attackTarget)
                KeepAttacking();
            else
                characterState.ProcessEvent(CharacterFSM.Event.Enemy_miss);
            EndSlowness();
        }
    }

    void EndAlert()
    {
        if (!extraAlert || (extraAlertTimer += Time.Delta) <= extraAlertTime)
            return;
        extraAlertTimer = 0;
        extraAlert = false;
        alertRadius = _originAlertRadius;
    }

    void SeekTarget()
    {
        var target = ForcedTarget;
        if (!target)
            target = attackTarget ? attackTarget : NearestInSight();
        if (!target)
            return;
        AttackTarget(target);
        AttackTarget(MostHated);
        target = attackTarget!;
        var at = target.transform.Position;
        if (DistanceTo(target) <= attackRadius + target.characterHealth.skinRadius)
            characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
        else if (characterControl.CanMove(at))
            characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, at);
        else
            return;
        doFindTarget?.Invoke(target);
    }

    /// <summary>The target chosen by the player, or null when it is dead.</summary>
    CharacterCom? ForcedTarget => ForceAttackTarget && ForceAttackTarget.characterHealth.isAlive ? ForceAttackTarget : null;
    CharacterCom? MostHated => Hatred?.GetMaxHatredCharacter();
    float DistanceTo(CharacterCom other) => Vector3.Distance(transform.Position, other.transform.Position);

    CharacterCom? NearestInSight()
    {
        CharacterManager.Ins.OverlapSphere(transform.Position, alertRadius, enemyUnion, ref enemyInRadius);
        CharacterCom? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var side in enemyInRadius.Values)
            foreach (var enemy in side)
                if (enemy.Object.Active && enemy.Object.Tag != LayerManager.ins.DestructibleThing && DistanceTo(enemy) is var distance && distance < least)
                    (nearest, least) = (enemy, distance);
        return nearest;
    }

    void KeepAttacking()
    {
        AttackTarget(ForcedTarget);
        AttackTarget(MostHated);
        var target = attackTarget!;
        var way = target.transform.Position - transform.Position;
        SmoothLookAt(way);
        if (LastAttack && AttackCd > 0 && AttackCdTimer >= AttackCd)
        {
            LastAttack = false;
            OnAttackStart();
        }
        if (!alwaysFinishAttack && way.Length > attackRadius + target.characterHealth.skinRadius)
            ChaseOrGiveUp(target);
    }

    void SmoothLookAt(Vector3 way)
    {
        if (way != Vector3.Zero)
            transform.Rotation = Maths.Blend(transform.Rotation, Quaternion.Looking(way), .5f);
    }

    void ChaseOrGiveUp(CharacterCom target)
    {
        if (lockTarget)
            characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, target.transform.Position);
        else
            GiveUp();
    }

    void GiveUp()
    {
        StopAttack();
        characterState.ProcessEvent(CharacterFSM.Event.Enemy_miss);
    }

    void EndSlowness()
    {
        if (!_isSlow || Time.Now < _slowUntil)
            return;
        _isSlow = false;
        if (characterState.IsCurrentState(CharacterFSM.State.Attack))
            Animator.Speed = _animationSpeed;
    }

    /// <summary>Sets the target; null keeps the current one.</summary>
    public void AttackTarget(CharacterCom? target)
    {
        if (target)
            attackTarget = target;
    }

    public void StopAttack() => MakeAttackTargetNull();
    public void MakeAttackTargetNull() => attackTarget = null;

    /// <summary>Widens the search radius for a moment.</summary>
    public void ExtraHurtAlert()
    {
        if (!extraAlert)
            alertRadius = extraHurtAlertRadius;
        extraAlert = true;
        extraAlertTimer = 0;
    }

    public bool CanReach(CharacterCom target) => DistanceTo(target) <= attackRadius + target.characterHealth.skinRadius + extraAttackDistance;

    /// <summary>Whether the target is in range and no wall or door lies in its direction.</summary>
    public bool IsAlreadyReachAttackRange()
    {
        if (!attackTarget || DistanceTo(attackTarget) > attackRadius + attackTarget.characterHealth.skinRadius - .1f + extraAttackDistance)
            return false;
        var from = transform.Position;
        return !Physics.Any(new(from, attackTarget.transform.Position - from), 100, LayerManager.ins.wall | LayerManager.ins.door);
    }

    public CharacterCom? LastAttackTarget => lastAttackTarget ? lastAttackTarget : CharacterManager.Ins.FindNearstEneny(this);

    public void OnAttackStateEnter()
    {
        nowAttackCounter = 0;
        OnAttackStart();
    }

    void OnAttackStart()
    {
        if (!attackTarget)
            return;
        AttackCdTimer = 0;
        LastAttack = nowAttackCounter == AttackSlots.Count - 1;
        if (nowAttackCounter == 0)
            Animator.Set("attack", true);
        Animator.Fade(CharacterState.Attacks[nowAttackCounter], .08f);
        Animator.Speed = _animationSpeed;
        CurrentSlot.Prepare(null);
        DoAttack?.Invoke();
        var swing = Animator.ClipIn(CharacterState.Attacks[nowAttackCounter]);
        if (swing && swing.Events is [var blow, ..])
            GameEvent.Ins.OnSwing(this, attackTarget, swing, blow.Time / _animationSpeed);
    }

    /// <summary>Attack clips call this at the moment of the hit.</summary>
    public void OnAttack()
    {
        if (!characterState.IsCurrentState(CharacterFSM.State.Attack))
            return;
        if (attackTarget && CurrentSlot.skillInfo.user)
            CurrentSlot.Spawn();
        NextAttack();
        Animator.Speed = _animationSpeed * .5f;
        _isSlow = true;
        _slowUntil = Time.Now + .3f;
    }

    void NextAttack() => nowAttackCounter = (nowAttackCounter + 1) % AttackSlots.Count;

    void OnAttackEndManual()
    {
        if (!attackTarget || !attackTarget.characterHealth.isAlive)
            return;
        if (!CanReach(attackTarget))
        {
            if (alwaysFinishAttack)
                ChaseOrGiveUp(attackTarget);
        }
        else if (LastAttack && AttackCd >= 0)
            characterState.fsm.processEvent(CharacterFSM.Event.Enemy_miss, null); // Passing through Idle restarts the combo.
        else
            OnAttackStart();
    }
}
