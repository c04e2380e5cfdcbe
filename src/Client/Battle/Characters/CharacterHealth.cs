namespace Game;

/// <summary>A fighter's life, with damage, healing and death.</summary>
public class CharacterHealth : CharacterCom
{
    /// <summary>The volume that the player taps to choose this fighter as the target.</summary>
    public CapsuleCollider enemySelectedTrigger;

    /// <summary>The body's radius, which is added to every range test against this fighter.</summary>
    public float skinRadius;
    public DisplayHUD? hud;
    public bool disableCure;

    /// <summary>The path of the effect shown at death; empty for none.</summary>
    public string _deathEffect = "";

    /// <summary>Pairs of the current value with buffs and the original value from the hero.</summary>
    public float HPMax, originHPMax, Armor, originArmor, dodge, originDodge, DeCritical, OriginDeCritical, DeDamage, OriginDeDamage, Vampire, originVampire;

    /// <summary>Tough shortens harmful effects and See weakens critical hits. Heroes start with 0 of both.</summary>
    public float Tough, OriginTough, See, OriginSee;

    /// <summary>The life restored by the last <see cref="CauseRecover"/>.</summary>
    public float HPRecover;

    /// <summary>The life that the latest hit took.</summary>
    public float LifeTaken { get; private set; }

    /// <summary>How heavy the latest hit was, from 0 to 1. It is known when <see cref="doHurt"/> is raised.</summary>
    public float HitWeight { get; private set; }

    /// <summary>When set, the body fades after the death animation.</summary>
    public bool dropAfterDeath;

    /// <summary>When set, <see cref="Damage"/> does nothing.</summary>
    public bool isNeverHurt;

    /// <summary>Whether a hit can take life from this fighter now.</summary>
    internal bool CanBeHurt => !isNeverHurt && characterBuff.buffImmunity.value < 100;
    public bool isAlive { get; private set; } = true;

    public bool startDrop { get; private set; }

    /// <summary>The seconds for which the fallen lie before they fade.</summary>
    internal const float Rest = .35f;

    /// <summary>Whether the body waits to fade.</summary>
    internal bool LiesOn;

    /// <summary>
    /// Receives the victim, the damage before it is limited to the remaining life, the attacker, the critical flag and the hit's marks.
    /// An execution, whose damage is infinite, counts as the life that it took.
    /// </summary>
    public Action<CharacterCom, float, CharacterCom, bool, Dictionary<string, object>?>? doHurt;

    /// <summary>Like <see cref="doHurt"/>, but raised before life is taken. Each handler returns what it leaves of the damage for the next.</summary>
    public Func<CharacterCom, float, CharacterCom, bool, Dictionary<string, object>?, float>? onBeforeHurt;

    /// <summary>Receives the attacker of each hit that does nothing because of <see cref="isNeverHurt"/>.</summary>
    internal Action<CharacterCom>? Warded;
    public Action<float, CharacterCom>? doCure;

    /// <summary>Raised at 0 life. The fighter stays alive if the last handler returns true.</summary>
    public Func<bool>? doPreDeath;

    /// <summary>Receives the killer.</summary>
    public Action<CharacterCom>? doDeath;

    /// <summary>Raised when a hit misses this fighter.</summary>
    public Action? DoDodge;

    /// <summary>Receives the damage that immunity absorbed, the attacker and the hit's marks.</summary>
    public Action<float, CharacterCom, Dictionary<string, object>?>? DoImmunity;

    float _hp, dropTimer;

    public float HP { get => _hp; set => _hp = Math.Clamp(value, 0, HPMax); }

    /// <summary>Sets the life without limiting it to the maximum.</summary>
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

    /// <inheritdoc cref="GameModeBase.LifeGrows"/>
    /// <returns>A factor.</returns>
    public float GetLifeRatio(int level) => GameManager.ins.gameModeBase.LifeGrows ? level / LifeRatioDenominator + 1 : 1;
    public float LifeRatioDenominator => Client.System.GetMiscValue<float>("Arean.HeroLifeRatio");

    /// <summary>Takes a hit whose power the caller has computed with the damage formula.</summary>
    /// <param name="isIgnoreArmor">Not used here; armour is part of the caller's formula.</param>
    /// <param name="direct">Whether the hit skips buffs and the attacker's life steal.</param>
    /// <param name="customArgs">The keys of <see cref="HitMarks"/> choose how the number is shown.</param>
    /// <param name="isIgnoreImmunity">Whether the hit skips <see cref="onBeforeHurt"/>.</param>
    public void Damage(bool critical, float power, bool isIgnoreArmor, CharacterCom murderer, bool direct, Dictionary<string, object>? customArgs = null, bool isIgnoreImmunity = false)
    {
        if (isAlive && isNeverHurt)
            Warded?.Invoke(murderer);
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

    /// <summary>Applies the buffs of both fighters to the damage. Returns false when the victim is fully immune.</summary>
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

    /// <summary>Takes life without applying buffs.</summary>
    public void CauseDamage(float damage, bool critical, CharacterCom murderer, bool direct, Dictionary<string, object>? customArgs, bool isIgnoreImmunity)
    {
        GameFormula.ApplyEffects(characterBuff, ref damage, murderer, this);
        if (!isIgnoreImmunity)
            foreach (var soften in Delegate.EnumerateInvocationList(onBeforeHurt))
                damage = soften(this, damage, murderer, critical, customArgs);
        var felt = Math.Min(damage, HPMax);
        HitScale.Note(murderer, felt);
        HitWeight = HitScale.WeightOf(this, felt, critical);
        var dealt = LifeTaken = Math.Min(damage, HP);
        HP -= dealt;
        doHurt?.Invoke(this, float.IsInfinity(damage) ? dealt : damage, murderer, critical, customArgs);
        GameEvent.Ins.onCharacterHurt(murderer, this, dealt, critical, direct, customArgs);
        if (!direct)
            murderer.characterHealth.Vampirism(damage, this);
        if (isAlive && HP <= 0 && doPreDeath?.Invoke() != true) // A hurt handler may have killed the fighter already.
            Die(murderer);
    }

    void Die(CharacterCom murderer)
    {
        isAlive = false;
        characterState.ProcessEvent(CharacterFSM.Event.Death);
        if (_deathEffect != "")
            characterRenderer.ShowAtFeet(UResources.Load<SceneObject>(_deathEffect));
        doDeath?.Invoke(murderer);
    }

    /// <summary>Kills the fighter at once, unless a <see cref="doPreDeath"/> handler prevents it.</summary>
    public void Suicide() => CauseDamage(2 * HP, false, this, true, null, true);

    /// <summary>Heals by an amount that the caller has computed with the cure formula.</summary>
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
            ShowGain(power, critical, curer);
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

    /// <summary>Restores a share of the maximum or of the current life.</summary>
    public void CauseRecover(float ratio, bool isMax)
    {
        if (!isAlive)
            return;
        HPRecover = (isMax ? HPMax : HP) * ratio;
        HP += HPRecover;
        ShowGain(HPRecover, false);
    }

    void ShowGain(float life, bool critical, CharacterCom? curer = null)
    {
        if (hud)
            hud.AddHP(life, critical, curer);
    }

    public void OnDeathEndManual()
    {
        characterControl.DisableAgent();
        startDrop |= dropAfterDeath;
    }

    /// <summary>Death clips call this to freeze the last pose.</summary>
    public void OnDeathAnimationEnd() => characterState.animator.Speed = 0;

    /// <summary>The seconds in which a fallen fades once he has lain there.</summary>
    internal const float Fading = .5f;

    /// <summary>Whether one hardly sees him any more. What still stood at him would seem another's.</summary>
    internal bool HasFaded => dropTimer > Rest + Fading * .7f;

    void Drop()
    {
        if (startDrop && !LiesOn)
            dropTimer += Time.Delta;
        if (dropTimer >= Rest + Fading)
            c.Object.Active = false;
    }
}
