namespace Game;

/// <summary>A fighter's life: what hits take from it, what cures give back, and its end.</summary>
public class CharacterHealth : CharacterCom
{
    /// <summary>By which the player picks this fighter.</summary>
    public CapsuleCollider enemySelectedTrigger;

    /// <summary>How far the body reaches; comes to every range.</summary>
    public float skinRadius;
    public DisplayHUD? hud;
    public bool disableCure;

    /// <summary>The path of an effect.</summary>
    public string _deathEffect = "";

    /// <summary>Each value as buffs have made it, and as the hero brought it.</summary>
    public float HPMax, originHPMax, Armor, originArmor, dodge, originDodge, DeCritical, OriginDeCritical, DeDamage, OriginDeDamage, Vampire, originVampire;

    /// <summary>Against control and other harmful effects, and against strong critical hits; no hero brings any.</summary>
    public float Tough, OriginTough, See, OriginSee;

    /// <summary>What the last <see cref="CauseRecover"/> gave.</summary>
    public float HPRecover;

    /// <summary>Sinks into the ground when it has died.</summary>
    public bool dropAfterDeath;

    /// <summary>Nothing can hurt it.</summary>
    public bool isNeverHurt;
    public bool isAlive { get; private set; } = true;
    public bool startDrop { get; private set; }

    /// <summary>Who was hurt, the damage as it was offered, by whom, whether it was critical, and what came with the hit.</summary>
    public Action<CharacterCom, float, CharacterCom, bool, Dictionary<string, object>?>? doHurt;

    /// <summary>The same before it counts; the last one's answer is the damage to take.</summary>
    public Func<CharacterCom, float, CharacterCom, bool, Dictionary<string, object>?, float>? onBeforeHurt;
    public Action<float, CharacterCom>? doCure;

    /// <summary>True keeps the fighter alive.</summary>
    public Func<bool>? doPreDeath;

    /// <summary>By whom.</summary>
    public Action<CharacterCom>? doDeath;

    /// <summary>A hit has missed.</summary>
    public Action? DoDodge;

    /// <summary>How much immunity took off a hit, by whom, and what came with it.</summary>
    public Action<float, CharacterCom, Dictionary<string, object>?>? DoImmunity;

    float _hp;

    public float HP { get => _hp; set => _hp = Math.Clamp(value, 0, HPMax); }

    /// <summary>Also above the maximum.</summary>
    public void SetHPSafe(float value) => _hp = value;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (hud)
            hud.SetCharacterHealth(this);
        characterState.doDeathEnd += OnDeathEndManual;
    }

    protected override void OnEnabled()
    {
        if (hud && HP > 0)
            hud.ShowHud();
    }

    protected override void OnDisabled()
    {
        if (hud)
            hud.HideHud();
    }

    protected override void OnFrame() => Drop();

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        PrimaryAttr factor = applyIntensity ? Client.Game.MapInfo!.AttrFactor : 1, attr = heroInfo.FightAttr;
        var buff = heroInfo.FightBuff;
        SetHPSafe(attr.Life * factor.Life);
        SetHPSafe(HP * GetLifeRatio(heroInfo.Level));
        HPMax = originHPMax = HP;
        HPRecover = 0;
        Armor = originArmor = attr.Armor * factor.Armor;
        dodge = originDodge = buff.Dodge;
        DeCritical = OriginDeCritical = buff.DeCritical;
        Vampire = originVampire = buff.Vampirism;
        DeDamage = OriginDeDamage = buff.DeDamage;
    }

    /// <summary>Fights between players last longer: their heroes have more life the higher they stand.</summary>
    public float GetLifeRatio(int level) => Client.Game.Mode is GameMode.Arena or GameMode.Conquest ? level / LifeRatioDenominator + 1 : 1;
    public float LifeRatioDenominator => Client.System.GetMiscValue<float>("Arean.HeroLifeRatio");

    /// <summary>A hit of a strength that the formula has worked out.</summary>
    /// <param name="isIgnoreArmor">For the formula; here it counts no more.</param>
    /// <param name="direct">Taken as it is: without buffs, and the attacker steals no life.</param>
    /// <param name="customArgs">"extra" and "die" choose how the number looks.</param>
    /// <param name="isIgnoreImmunity">Nobody is asked before it counts.</param>
    public void Damage(bool critical, float power, bool isIgnoreArmor, CharacterCom murderer, bool direct, Dictionary<string, object>? customArgs = null, bool isIgnoreImmunity = false)
    {
        if (!isAlive || isNeverHurt)
            return;
        if (Object.Tag == LayerManager.ins.DestructibleThing && doHurt is not null)
        {
            doHurt(this, power, murderer, critical, customArgs);
            return;
        }
        if ((direct || ApplyBuffs(ref power, murderer, customArgs)) && power > 0)
            CauseDamage(Math.Max(power, 1), critical, murderer, direct, customArgs, isIgnoreImmunity);
    }

    /// <summary>False when the fighter is immune to all of it.</summary>
    bool ApplyBuffs(ref float damage, CharacterCom murderer, Dictionary<string, object>? customArgs)
    {
        var immunity = characterBuff.buffImmunity;
        if (immunity.value >= 100)
        {
            if (hud)
                hud.ShowPImmunity();
            return false;
        }
        var reduced = murderer.characterBuff.BuffReducePower;
        damage = damage * ((100 - Math.Clamp(reduced.value, 0, 100)) * .01f) - reduced.Power;
        var immune = Math.Clamp(immunity.value, 0, 100);
        damage = damage * ((100 - immune) * .01f) - immunity.reduceDamage;
        DoImmunity?.Invoke(immune * damage * .01f + immunity.reduceDamage, murderer, customArgs);
        var added = characterBuff.buffAddDamage;
        damage = damage * ((Math.Clamp(added.value, 0, 100) + 100) * .01f) + added.addDamage;
        damage *= 1 - Math.Clamp(DeDamage * Client.Game.DeDamage, 0, 1);
        return true;
    }

    /// <summary>Takes life without asking buffs.</summary>
    public void CauseDamage(float damage, bool critical, CharacterCom murderer, bool direct, Dictionary<string, object>? customArgs, bool isIgnoreImmunity)
    {
        GameFormula.ApplyEffects(characterBuff, ref damage, murderer, this);
        if (!isIgnoreImmunity && onBeforeHurt is not null)
            damage = onBeforeHurt(this, damage, murderer, critical, customArgs);
        if (hud)
            hud.LessHP(damage, critical, customArgs?.ContainsKey("extra") == true, customArgs?.ContainsKey("die") == true);
        var dealt = Math.Min(damage, HP);
        HP -= dealt;
        doHurt?.Invoke(this, damage, murderer, critical, customArgs);
        GameEvent.Ins.onCharacterHurt(murderer, this, dealt, critical, direct, customArgs);
        if (!direct)
            murderer.characterHealth.Vampirism(damage, this);
        if (isAlive && HP <= 0 && doPreDeath?.Invoke() != true) // What reacted to the hit may have killed it.
            Die(murderer);
    }

    void Die(CharacterCom murderer)
    {
        isAlive = false;
        characterState.ProcessEvent(CharacterFSM.Event.Death);
        if (_deathEffect != "")
            Pool.SpawnEffect(Resources.Load<SceneObject>(_deathEffect)!, transform.Position);
        doDeath?.Invoke(murderer);
    }

    /// <summary>Kills at once, unless somebody holds the fighter back from death.</summary>
    public void Suicide() => CauseDamage(2 * HP, false, this, true, null, true);

    /// <summary>A cure of a strength that the formula has worked out.</summary>
    public void Cure(float power, CharacterCom curer, bool critical)
    {
        if (!isAlive || disableCure)
            return;
        var healed = Math.Min(power, HPMax - HP);
        if (healed <= 0)
            return;
        CauseCure(healed, curer, true, critical);
        doCure?.Invoke(healed, curer);
    }

    public void CauseCure(float power, CharacterCom curer, bool showHud, bool critical)
    {
        HP += power;
        if (showHud)
            ShowGain(power, critical);
    }

    /// <summary>Steals life after <paramref name="power"/> damage.</summary>
    public void Vampirism(float power, CharacterCom sufferer)
    {
        if (isAlive && HP < HPMax)
            CauseVampirism(GameFormula.CalcVampirism(this, sufferer, power), sufferer);
    }

    public void CauseVampirism(float power, CharacterCom sufferer)
    {
        if (power is > 0 and <= 1)
            power = 1;
        HP += power;
        if (power >= 1)
            ShowGain(power, false);
    }

    /// <summary>Gives back a share of the whole life, or of what is left of it.</summary>
    public void CauseRecover(float ratio, bool isMax)
    {
        if (!isAlive)
            return;
        HPRecover = (isMax ? HPMax : HP) * ratio;
        HP += HPRecover;
        ShowGain(HPRecover, false);
    }

    void ShowGain(float life, bool critical)
    {
        if (hud)
            hud.AddHP(life, critical);
    }

    public void OnDeathEndManual()
    {
        characterControl.DisableAgent();
        startDrop |= dropAfterDeath;
    }

    /// <summary>Keeps the last pose; called by clips.</summary>
    public void OnDeathAnimationEnd() => characterState.animator.Speed = 0;

    void Drop()
    {
        if (!startDrop)
            return;
        transform.Move(new(0, -Time.Delta));
        if (transform.Position.Y < (LandLine.ins ? LandLine.ins.Position.Y : 0) - 5)
            c.Object.Active = false;
    }
}
