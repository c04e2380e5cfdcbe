namespace Game;

/// <summary>Finds a fighter's target and strikes it, swing after swing.</summary>
public class CharacterAttack : CharacterCom
{
    /// <summary>Reach that all fighters have more than their own.</summary>
    public static float extraAttackDistance;

    /// <summary>Attacks a second at which the clips play at their natural speed.</summary>
    public float baseAttackRate = 1;
    public List<CharacterAttackSlot> AttackSlots = [];

    /// <summary>Chases a target that is out of reach instead of giving it up.</summary>
    public bool lockTarget;

    /// <summary>Looks at the reach only when a swing ends.</summary>
    public bool alwaysFinishAttack;
    public float attackRadius = 2, alertRadius = 10;

    /// <summary>The sides that it attacks and to which it belongs, and their layers as masks.</summary>
    public CharacterUnion enemyUnion, allyUnion;
    public int attackLayer, allyLayer;

    /// <summary>Attacks a second, from the hero's data.</summary>
    public float originAttackSpeed;

    /// <summary>Seconds from the start of the last swing to the next first one; -1 for no pause.</summary>
    public float AttackCd, AttackCdTimer;
    public bool LastAttack;

    /// <summary>Each value as buffs have made it, and as the hero brought it.</summary>
    public float Power, originPower, Critical, originCritical, Hit, OriginHit, CriticalLv, OriginCriticalLv, DeArmor, OriginDeArmor;

    /// <summary>How much of its power a normal attack deals.</summary>
    public float atackEarning;

    /// <summary>How much likelier it is hit critically.</summary>
    public float ExtraBeCritical;

    public CharacterCom? attackTarget, lastAttackTarget;

    /// <summary>The player's choice, which goes before its own.</summary>
    public CharacterCom? ForceAttackTarget;
    public int nowAttackCounter;
    public bool AutoFindTarget = true;
    public float extraHurtAlertRadius = 35, extraAlertTimer, extraAlertTime = .2f;
    public bool extraAlert;

    /// <summary>Found one while idle.</summary>
    public Action<CharacterCom>? doFindTarget;

    /// <summary>At the start of every swing.</summary>
    public Action? DoAttack;
    public Dictionary<CharacterUnion, List<CharacterCom>> enemyInRadius = [];

    /// <summary>Its hits take a share of the target's whole life instead of what the formula says.</summary>
    public bool DirectDamage;
    public float DirectDamagePercentage = .5f;
    public Hatred? Hatred;

    float _originAlertRadius, _animationSpeed = 1, _attackSpeedMul = 1;

    /// <summary>How long the body has lunged, and how long it does.</summary>
    float _shiftTimer = float.PositiveInfinity, _attackTime;

    /// <summary>A hit slows the swing down for a moment.</summary>
    double _slowUntil;
    bool _isSlow;

    Animator Animator => characterState.animator;
    CharacterAttackSlot CurrentSlot => AttackSlots[nowAttackCounter];
    float LengthOf(int slot) => Animator.ClipIn(CharacterState.Attacks[slot])!.Length;

    protected override void OnCreated()
    {
        base.OnCreated();
        characterState.doAttackEnd += OnAttackEndManual;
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
            Lunge();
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

    /// <summary>The player's choice while it lives.</summary>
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

    /// <summary>Pushes the body forward with the swing.</summary>
    void Lunge()
    {
        if (_shiftTimer >= _attackTime)
            return;
        _shiftTimer += Time.Delta;
        var body = characterRenderer.BodyScale;
        if (!body)
            return;
        var position = body.LocalPosition;
        position.Z = characterRenderer.OriginBodyPos.Z - characterRenderer.HurtAnimCurve.At(_shiftTimer / _attackTime);
        body.LocalPosition = position;
    }

    /// <summary>None leaves the target as it is.</summary>
    public void AttackTarget(CharacterCom? target)
    {
        if (target)
            attackTarget = target;
    }

    public void StopAttack() => MakeAttackTargetNull();
    public void MakeAttackTargetNull() => attackTarget = null;

    /// <summary>Looks further for a moment.</summary>
    public void ExtraHurtAlert()
    {
        if (!extraAlert)
            alertRadius = extraHurtAlertRadius;
        extraAlert = true;
        extraAlertTimer = 0;
    }

    /// <summary>Near enough, and no wall on the line beyond.</summary>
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
        if (CurrentSlot.Shift)
            (_shiftTimer, _attackTime) = (0, LengthOf(nowAttackCounter) / Animator.Speed);
        Animator.Fade(CharacterState.Attacks[nowAttackCounter], .08f);
        Animator.Speed = _animationSpeed;
        CurrentSlot.Prepare(null);
        DoAttack?.Invoke();
    }

    /// <summary>The moment of the hit; called by clips.</summary>
    public void OnAttack()
    {
        if (!characterState.IsCurrentState(CharacterFSM.State.Attack))
            return;
        if (attackTarget && CurrentSlot.skillInfo.user)
            CurrentSlot.Spawn();
        NextAttack();
        Animator.Speed = _animationSpeed * .5f;
        (_isSlow, _slowUntil) = (true, Time.Now + .3f);
    }

    void NextAttack() => nowAttackCounter = (nowAttackCounter + 1) % AttackSlots.Count;

    void OnAttackEndManual()
    {
        if (!attackTarget || !attackTarget.characterHealth.isAlive)
            return;
        if (DistanceTo(attackTarget) > attackRadius + attackTarget.characterHealth.skinRadius + extraAttackDistance)
        {
            if (alwaysFinishAttack)
                ChaseOrGiveUp(attackTarget);
        }
        else if (LastAttack && AttackCd >= 0)
            characterState.fsm.processEvent(CharacterFSM.Event.Enemy_miss, null); // To begin anew with the first swing.
        else
            OnAttackStart();
    }
}
