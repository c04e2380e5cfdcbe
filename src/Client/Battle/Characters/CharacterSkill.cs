namespace Game;

/// <summary>Casts a fighter's skills, runs their cool-downs and tracks the skill objects that they have spawned.</summary>
public class CharacterSkill : CharacterCom
{
    /// <summary>Added to the range of every skill.</summary>
    public static float extraSkillUseDistance;

    public MountPoint[] mountPointList = [];

    /// <summary>The slots come from the template, or from the hero's skills when the template has none.</summary>
    public List<CharacterSkillSlot> skillSlots = [];

    /// <summary>The strongest skill that the fighter casts so far, whose cool-down his portrait shows.</summary>
    internal CharacterSkillSlot? Greatest => skillSlots.FindLast(static slot => slot is { unlocked: true, isPassive: false, clientInfo: not null });

    /// <summary>For how many seconds he has drawn breath for a skill that a stun would now break off, and for how many he will yet.</summary>
    internal (float Drawn, float Left)? Breath => characterState.IsCurrentState(CharacterFSM.State.Skill) && skillUseInfo is { isReleased: false, skillIndex: >= 0 and var index }
        && skillSlots[index] is { NeedsBreath: true, TriggerTime: var all } && !characterBuff.BuffImmunityControl.isAffect
        && (float)(Time.Now - CastAt) is var drawn ? (drawn, all - drawn) : null;

    /// <summary>Whether he performs a skill that the player has pressed.</summary>
    internal bool IsCastByPlayer => characterState.IsCurrentState(CharacterFSM.State.Skill) && skillUseInfo.isPressed;

    /// <summary>When he has last begun to cast something, and when he has let go what he had drawn breath for.</summary>
    internal double CastAt { get; private set; }
    internal double BreathedOutAt { get; private set; } = double.NegativeInfinity;

    public readonly Dictionary<MountPointType, Place> mountPointsDic = [];

    /// <summary>The live skill objects, including passive ones. A skill removes itself from the list when it ends.</summary>
    public readonly List<SkillBase> currentSkills = [];
    public SkillUseInfo skillUseInfo = new() { skillIndex = -1 };

    public Action<SkillBase>? OnSkillSpawned;
    public Action<SkillBase, int, float>? OnSkillIconChanged;
    public Action<SkillBase, int>? OnSkillIconAdd;
    public Action<SkillUseInfo, CharacterSkillSlot>? OnSkillPrepare;
    public Action? OnSkillInterupted;
    public Action<CharacterSkillSlot>? OnActionUseSkill;
    public CharacterCom? nearestEnemy, skillTarget;
    public bool silent;

    Vector3 AtOwnHeight(Vector3 point) => new(point.X, transform.Position.Y, point.Z);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var mount in mountPointList)
            mountPointsDic.Add(mount.type, mount.point);
        characterState.doSkillEnd += OnSkillEndManual;
        characterHealth.doDeath += _ => DespawnAllSkill(true);
        OnSkillPrepare += (info, slot) => GameEvent.Ins.OnSkillPrepare(this, info, slot);
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        for (var i = currentSkills.Count - 1; i >= 0; i--)
            currentSkills[i].Despawn();
        var skills = heroInfo.Skills;
        if (skillSlots.Count == 0)
            foreach (var skill in skills)
                if (skill.Data is { IsNullSkill: false, IsGameSkill: true, Prefab: not "" } data && UResources.Load<SceneObject>("skill/" + data.Prefab))
                    skillSlots.Add(new() { skillObjectName = data.Prefab });
        else
            while (skillSlots.Count < skills.Count)
                skillSlots.Add(new());
        for (var i = 0; i < Math.Min(skillSlots.Count, skills.Count); i++)
        {
            var slot = skillSlots[i];
            slot.InitData(skills[i], i, this);
            if (!slot.isPassive && !slot.animation) // The template names none for it.
                (slot.animation, slot.TriggerTime) = (skillSlots[0].animation, skillSlots[0].TriggerTime);
        }
        characterAi.AI?.UpdateUseableSkill();
        foreach (var skill in heroInfo.GetEquipSkillList().Values)
        {
            var slot = new CharacterSkillSlot();
            slot.InitData(skill, skill.Index, this);
            slot.Init();
        }
    }

    public override void OnFinishApplyHeroInfo()
    {
        foreach (var slot in skillSlots)
            if (slot.clientInfo is not null)
                slot.Init();
    }

    protected override void OnFrame()
    {
        if (GameManager.ins)
        {
            foreach (var slot in skillSlots)
                slot.UpdateCd(this);
            if (!GameManager.ins.NotInBattle)
                FindSkillTarget();
        }
        if (!skillUseInfo.runToSkillPos)
            return;
        var agent = characterControl.agent;
        if (!characterState.IsCurrentState(CharacterFSM.State.Run))
            CancelSkill();
        else if (agent.RemainingDistance <= agent.StoppingDistance + characterControl.StopCheckDis + ReachOf(skillUseInfo.skillIndex))
            Cast();
    }

    float ReachOf(int slot) => skillSlots[slot].skillObject!.useDistance + extraSkillUseDistance;

    void FindSkillTarget()
    {
        if (characterAttack.attackTarget)
        {
            skillTarget = characterAttack.attackTarget;
            return;
        }
        nearestEnemy = CharacterManager.Ins.FindNearstEneny(this);
        if (nearestEnemy && nearestEnemy.characterHealth.isAlive)
            skillTarget = nearestEnemy;
    }

    /// <summary>
    /// Returns true when a cast was accepted. Returns false when it was refused, or when the skill has no clip and was cast at once. The state machine may still
    /// ignore an accepted one. What can keep a hero from casting is also what <see cref="GameUI.SkillButton"/> tells the player, so a new reason needs a word there.
    /// </summary>
    /// <param name="runToPos">Whether the fighter first runs until the position is in range.</param>
    /// <param name="cancelSkillCallback">
    /// Called when the request ends, whether the skill was cast or not. Only what the player has pressed has one; that is how the skill knows.
    /// </param>
    /// <param name="skillOverCallback">Called when the cast has played to its end.</param>
    public bool UseSkill(int index, Vector3 skillPos, bool runToPos, Action? cancelSkillCallback, Action? skillOverCallback) =>
        UseSkill(index, skillPos, runToPos, cancelSkillCallback, skillOverCallback, null, default);

    /// <param name="aimedAt">At whom the player has aimed, if at anybody.</param>
    /// <param name="marked">How far beside him he has seen the marker.</param>
    internal bool UseSkill(int index, Vector3 skillPos, bool runToPos, Action? cancelSkillCallback, Action? skillOverCallback, CharacterCom? aimedAt, Vector3 marked)
    {
        if (cancelSkillCallback is not null && (GameManager.ins && GameManager.ins.NotInBattle
            || characterState.fsm.currentState() is not (CharacterFSM.State.Attack or CharacterFSM.State.Idle or CharacterFSM.State.Run)))
        {
            cancelSkillCallback();
            return false;
        }
        var slot = skillSlots[index];
        if (silent || slot.NoMoreChance)
            return false;
        skillUseInfo = new()
        {
            skillIndex = index, skillPosition = skillPos,
            cancelSkillCallback = cancelSkillCallback, skillOverCallback = skillOverCallback,
            isPressed = cancelSkillCallback is not null, // It unlocks the button.
            aimedAt = aimedAt, beside = aimedAt ? skillPos - aimedAt.transform.Position : default, marked = marked,
        };
        if (!slot.animation)
        {
            OnSkillStateEnter();
            SpawnSkill(skillUseInfo);
            slot.StartCd();
            skillOverCallback?.Invoke();
            return false;
        }
        if (runToPos && Vector3.Distance(skillPos, transform.Position) > ReachOf(index))
        {
            skillUseInfo.runToSkillPos = true;
            characterAttack.StopAttack();
            characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, skillPos);
        }
        else
            Cast();
        OnActionUseSkill?.Invoke(slot);
        return true;
    }

    void Cast()
    {
        skillUseInfo.runToSkillPos = false;
        Aim(skillUseInfo);
        characterState.SendSkillEventToServer(skillUseInfo);
    }

    void Aim(SkillUseInfo use)
    {
        if (use.aimedAt is var target && target && target.characterHealth.isAlive)
            use.skillPosition = target.transform.Position + use.beside;
        transform.LookAt(AtOwnHeight(use.skillPosition));
    }

    /// <summary>Called when a cast begins.</summary>
    public void OnSkillStateEnter()
    {
        var slot = skillSlots[skillUseInfo.skillIndex];
        CastAt = Time.Now;
        slot.Prepare(skillUseInfo);
        OnSkillPrepare?.Invoke(skillUseInfo, slot);
    }

    /// <summary>Skill clips call this at the moment of release.</summary>
    public void OnUseSkill()
    {
        if (!GameManager.ins || !characterState.IsCurrentState(CharacterFSM.State.Skill))
            return;
        skillUseInfo.isReleased = true;
        if (skillSlots[skillUseInfo.skillIndex].NeedsBreath)
            BreathedOutAt = Time.Now;
        SpawnSkill(skillUseInfo);
        characterVoice.PlayVoice(skillUseInfo.skillIndex switch
        {
            1 => CharacterVoiceType.skill02,
            2 => CharacterVoiceType.skill03,
            _ => CharacterVoiceType.skill01,
        }, true);
    }

    void SpawnSkill(SkillUseInfo useInfo)
    {
        if (useInfo.skillIndex < 0 || useInfo.skillIndex >= skillSlots.Count || !skillSlots[useInfo.skillIndex].skillInfo.user)
            return;
        if (useInfo.aimedAt)
        {
            Aim(useInfo);
            ref var use = ref skillSlots[useInfo.skillIndex].skillInfo;
            (use.position, use.marked) = (useInfo.skillPosition, useInfo.marked);
        }
        var skill = skillSlots[useInfo.skillIndex].Spawn();
        Keep(skill);
        OnSkillSpawned?.Invoke(skill);
    }

    /// <summary>Tracks a spawned skill, unless it has ended during its spawn.</summary>
    internal void Keep(SkillBase skill)
    {
        if (skill.effective)
            currentSkills.Add(skill);
    }

    void OnSkillEndManual()
    {
        skillUseInfo.skillOverCallback?.Invoke();
        skillUseInfo.skillIndex = -1;
        characterState.ProcessEvent(CharacterFSM.Event.Skill_end);
    }

    /// <summary>Ends the current cast, or the one that a control effect has just broken off, and despawns its skill objects.</summary>
    public void InteruptSkill()
    {
        var isCasting = characterState.IsCurrentState(CharacterFSM.State.Skill);
        if (isCasting)
        {
            characterState.animator.Play("stand");
            characterState.ProcessEvent(CharacterFSM.Event.Skill_end);
        }
        if (isCasting || characterState.fsm is var fsm && fsm.lastState() == CharacterFSM.State.Skill
            && fsm.currentState() is CharacterFSM.State.Faint or CharacterFSM.State.Stun or CharacterFSM.State.Repel)
        {
            CancelSkill();
            DespawnAllSkill(false);
        }
        OnSkillInterupted?.Invoke();
    }

    /// <summary>Stops running to the skill's position and calls the request's cancel callback.</summary>
    public void CancelSkill()
    {
        skillUseInfo.runToSkillPos = false;
        var callback = skillUseInfo.cancelSkillCallback;
        skillUseInfo.cancelSkillCallback = null;
        callback?.Invoke();
    }

    public void ResetCD()
    {
        foreach (var slot in skillSlots)
            slot.ResetCD();
    }

    /// <summary>Passive skills with <see cref="SkillActiveOnUserDeath"/> end five seconds later.</summary>
    public void DespawnAllSkill(bool includePassive)
    {
        for (var i = 0; i < currentSkills.Count;)
        {
            var skill = currentSkills[i];
            if (!skill || skill.skillInfo.isPassive && !includePassive)
                i++;
            else if (skill.skillInfo.isPassive && skill.Object.ActiveInTree && skill.Object.Get<SkillActiveOnUserDeath>())
            {
                skill.StartRoutine(skill.DespawnDelay(5));
                i++;
            }
            else
                skill.Despawn(); // This removes the skill from the list.
        }
    }
}
