namespace Game;

/// <summary>One skill of a fighter, with its template, clip and cool-down.</summary>
public class CharacterSkillSlot
{
    public bool isPassive;

    /// <summary>A skill without a clip is cast at once.</summary>
    public AnimationClip? animation;

    /// <summary>When set, the skill's own mount point is used instead of <see cref="mountPointType"/>.</summary>
    public bool useSkillBuildInMountPoint = true;
    public MountPointType mountPointType;
    public string skillObjectName = "";
    public float TriggerTime = 1;
    public SkillBase? skillObject;
    public bool NoMoreChance, isActive, unlocked;
    public float?[] args = [];
    public SceneObject? gatherEffect;

    /// <summary>The full cool-down, and what is left of it.</summary>
    public float CD, currentCD;
    public bool controlByPlayer;
    public float attackEarning;
    public int index;
    public CharacterSkill? Owner;
    public GameClient.SkillInfo? clientInfo;
    public SkillInfo skillInfo;

    /// <summary>Whether this is a hero's third skill, the strongest that he casts.</summary>
    public bool IsGreat => index == 2;

    /// <summary>Whether it is the strongest that he casts so far: the third, or the second as long as he hasn't learnt that.</summary>
    internal bool IsStrongest => IsGreat || index == 1 && Owner && !Owner.skillSlots.Exists(static slot => slot.IsGreat && slot.unlocked);

    /// <summary>Whether its caster draws a long breath for it, in which others can stop him.</summary>
    internal bool NeedsBreath => TriggerTime > 1;

    /// <summary>Whether it is meant for foes, as one is taken to be whose template is missing.</summary>
    internal bool StrikesFoes => !skillObject || skillObject.affectUnionType == AffectUnionType.Enemy;

    public bool Useable => clientInfo is not null && unlocked && !NoMoreChance && currentCD <= 0;

    /// <summary>
    /// Takes the values of a hero's skill. An active skill starts the fight with half its cool-down, and keeps what is left of it when the
    /// values change during the fight.
    /// </summary>
    public virtual void InitData(GameClient.SkillInfo skillInfo, int index, CharacterCom? owner)
    {
        this.index = index;
        clientInfo = skillInfo;
        skillObjectName = skillInfo.Data.Prefab;
        if (owner)
            Owner = owner.characterSkill;
        if (skillInfo.Data.IsNullSkill)
            return;
        isPassive = !skillInfo.Data.Initiative;
        var isNew = !unlocked;
        unlocked = skillInfo.Unlocked;
        CD = skillInfo.CDTime * GameManager.ins.gameModeBase.SkillCdReduce;
        if (isNew && unlocked && !isPassive)
            StartHalfCd();
        args = new float?[skillInfo.GetEffectParamCount()];
        for (var i = 0; i < args.Length; i++)
            args[i] = skillInfo.GetEffectParam(i);
        attackEarning = skillInfo.AttackEarnings;
        isActive |= unlocked && isPassive;
    }

    /// <summary>Loads the skill's template and spawns the skill if it is passive.</summary>
    public virtual void Init()
    {
        if (!unlocked)
            return;
        skillObject = CharacterManager.Ins.GetPreloadSkill(skillObjectName);
        InitGatherEffect();
        if (!skillObject)
        {
            Log.Info("getNullSkillObject");
            return;
        }
        if (!isPassive)
            return;
        skillInfo = Info(Vector3.Zero, Quaternion.Identity, null, skillObject.mpType);
        Owner!.Keep(Spawn());
    }

    /// <summary>Attaches the charging effect to the fighter. It stays hidden until a cast begins.</summary>
    public virtual void InitGatherEffect()
    {
        if (!unlocked || !skillObject || !skillObject.gatherEffect)
            return;
        if (gatherEffect)
            gatherEffect.Destroy();
        var point = Owner!.mountPointsDic[skillObject.gatherMPType];
        // What lies on the ground stays there while the body leaps and leans, or it would lie over legs and robe.
        if (skillObject.gatherMPType == MountPointType.Foot && point.Parent is var figure && figure)
            point = figure;
        gatherEffect = skillObject.gatherEffect.Clone(point);
        gatherEffect.Active = false;
        gatherEffect.Place.LocalPosition = Vector3.Zero;
        gatherEffect.Place.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Starts the cool-down and aims the skill at the beginning of a cast.</summary>
    public virtual void Prepare(SkillUseInfo? useInfo)
    {
        StartCd();
        var target = useInfo!.aimedAt is var aimedAt && aimedAt ? aimedAt : Owner!.skillTarget;
        Aim(useInfo.skillPosition, Quaternion.Identity, target && target.characterHealth.isAlive ? target : null);
        skillInfo.isPressed = useInfo.isPressed;
    }

    private protected void Aim(Vector3 position, Quaternion rotation, CharacterCom? target)
    {
        if (gatherEffect)
        {
            gatherEffect.Active = false; // Switching the effect off and on restarts it.
            gatherEffect.Active = true;
        }
        var skill = skillObject!;
        skillInfo = Info(position, rotation, target, useSkillBuildInMountPoint ? skill.mpType : mountPointType);
        if (skill.PlayAudioWhenPrepare && AudioController.Instance.IsAudioOn)
        {
            var source = Owner!.Object.Get<SoundSource>();
            if (source)
                source.PlayOnce(skill.skillAudio);
        }
        skill.CallPreWarm(skillInfo);
    }

    SkillInfo Info(Vector3 position, Quaternion rotation, CharacterCom? target, MountPointType mount) =>
        new(this, position, rotation, Owner, target, Owner!.mountPointsDic[mount], isPassive, Owner.characterAttack.DirectDamage);

    /// <summary>Spawns the skill as <see cref="Prepare"/> has aimed it.</summary>
    public virtual SkillBase Spawn() => SkillBase.SpawnSkill(skillObject!, skillInfo, true);

    /// <param name="character">The fighter whose buffs speed up the cool-down, or null.</param>
    public void UpdateCd(CharacterCom? character)
    {
        if (unlocked && !isPassive && currentCD > 0)
            currentCD -= Time.Delta * (character ? character.characterBuff.buffSpeedUpCd.finalValue : 1);
    }

    public void StartCd() => currentCD = CD;
    public void StartHalfCd() => currentCD = CD * .5f;
    public void ResetCD() => currentCD = 0;

    public void ResetData()
    {
        NoMoreChance = isActive = unlocked = controlByPlayer = false;
        args = [];
        Owner = null;
        clientInfo = null;
        CD = currentCD = attackEarning = index = 0;
    }
}
