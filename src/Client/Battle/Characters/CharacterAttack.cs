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

    /// <summary>None leaves the target as it is.</summary>
    public void AttackTarget(CharacterCom? target) => throw new NotImplementedException();
    public void StopAttack() => throw new NotImplementedException();
    public void MakeAttackTargetNull() => throw new NotImplementedException();
    public void ChangeAttackSpeed(float targetAttackRate) => throw new NotImplementedException();

    /// <summary>Looks further for a moment.</summary>
    public void ExtraHurtAlert() => throw new NotImplementedException();
    public bool IsAlreadyReachAttackRange() => throw new NotImplementedException();
    public void OnAttackStateEnter() => throw new NotImplementedException();
    public CharacterCom? LastAttackTarget => throw new NotImplementedException();

    /// <summary>The moment of the hit; called by clips.</summary>
    public void OnAttack() => throw new NotImplementedException();
}
