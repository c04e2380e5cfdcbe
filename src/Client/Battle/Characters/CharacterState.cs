/*
 * Drives a fighter's animator from his state machine, and the machine in turn from the ends of his
 * clips. Once created, it puts the fighter's clips into the animator's named states and hooks
 * itself to the machine's enter and leave callbacks. Events go in through ProcessEvent; the
 * callbacks then set flags, triggers and speed and call the attack, skill, movement and voice
 * components. OnAnimatorStateEnd works the other way and raises the end actions; for a skill,
 * CharacterSkill answers with Skill_end. A cast reads its details from
 * characterSkill.skillUseInfo, not from the event, so that has to be filled in first.
 */
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Passes events to a fighter's state machine and applies its states to the animation and the other components.</summary>
public class CharacterState : CharacterCom
{
    public Animator animator;
    public AnimationClip? deathClip, runClip, faintClip, StunClip, RepelClip, ShowClip, JumpClip;
    public Component? deathEffectController;

    /// <summary>The fighter's side.</summary>
    public CharacterUnion union;
    public HeroInfo? heroInfo;
    public readonly CharacterFSM fsm = new();

    /// <summary>Raised when the animation of the named state has played to 90 %.</summary>
    public Action? doSkillEnd, doIdleEnd, doAttackEnd, doDeathEnd, DoRepelEnd;
    public bool isHoldState;
    public AnimatorCheckEnd? animatorCheckEnd;
    public readonly Dictionary<string, object> CustomValue = [];

    /// <summary>The names of the animator's attack and skill states, which are also the names of their flags.</summary>
    internal static readonly string[] Attacks = Numbered("attack"), Skills = Numbered("skill");

    /// <summary>
    /// Holds a boxed Vector3 that each event with a destination overwrites. A handler must unbox it
    /// at once, as OnRunEnter does, and not keep the reference.
    /// </summary>
    readonly object destination = Vector3.Zero;

    /// <summary>
    /// Yields ten names, such as skill0 to skill9. The number is the slot's index, so an eleventh
    /// slot would run past the array in BringClips.
    /// </summary>
    static string[] Numbered(string name) => Array.ConvertAll([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], number => name + number);

    bool IsThing => Object.Tag == LayerManager.ins.DestructibleThing;

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.StepsEvenly = true;
        // A destructible thing gets no end check, so OnAnimatorStateEnd is never called for it
        // from here.
        if (!IsThing)
        {
            animatorCheckEnd = Object.Add<AnimatorCheckEnd>();
            animatorCheckEnd.animator = animator;
            animatorCheckEnd.OnAnimatorStateEnd += OnAnimatorStateEnd;
        }
        BringClips();
        fsm.OnIdleLeave += OnIdleLeave;
        fsm.OnRunEnter += OnRunEnter;
        fsm.OnRunLeave += OnRunLeave;
        fsm.OnAttackEnter += OnAttackEnter;
        fsm.OnAttackLeave += OnAttackLeave;
        fsm.OnSkillEnter += OnSkillEnter;
        fsm.OnSkillLeave += OnSkillLeave;
        fsm.OnFaintEnter += OnFaintEnter;
        fsm.OnFaintLeave += OnFaintLeave;
        fsm.OnStunEnter += OnStunEnter;
        fsm.OnStunLeave += BackToStand;
        fsm.OnRepelEnter += OnRepelEnter;
        fsm.OnRepelLeave += BackToStand;
        fsm.OnDeathEnter += OnDeathEnter;
        fsm.OnDeathLeave += OnDeathLeave;
    }

    void BringClips()
    {
        animator.Replace("death", deathClip);
        animator.Replace("run", runClip);
        animator.Replace("faint", faintClip);
        animator.Replace("stun", StunClip);
        animator.Replace("repel", RepelClip);
        for (var i = 0; i < characterAttack.AttackSlots.Count; i++)
            animator.Replace(Attacks[i], characterAttack.AttackSlots[i].animation);
        for (var i = 0; i < characterSkill.skillSlots.Count; i++)
            animator.Replace(Skills[i], characterSkill.skillSlots[i].animation);
        animator.Replace("idle", characterIdle.idleClip);
        animator.Replace("stand", characterIdle.standClip);
        animator.Replace("show", ShowClip);
        if (characterUiShow)
            animator.Replace("uishow", characterUiShow.show);
        animator.Replace("jump", JumpClip);
    }

    /// <summary>A fighter that is removed from the scene alive is reported as dead.</summary>
    protected override void OnDestroyed()
    {
        // A fighter on show in the user interface doesn't count as a loss, one in the Death state
        // is no longer alive to report, and GameEvent may already be gone when the scene is torn
        // down.
        if (characterHealth.isAlive && !IsCurrentState(CharacterFSM.State.Death) && !(characterUiShow && characterUiShow.isUIShow) && GameEvent.Ins)
            GameEvent.Ins.OnCharacterDead(CharacterKind.CharacterState, this, null);
    }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) => this.heroInfo = heroInfo;

    public void ProcessEvent(CharacterFSM.Event eventInfo, object? otherInfo = null) => HandleServerEvent(eventInfo, otherInfo);

    /// <summary>Sends an event with a destination. One box is reused for the vector, so nothing is allocated.</summary>
    public void ProcessEvent(CharacterFSM.Event eventInfo, Vector3 to)
    {
        // Writes into the existing box; a plain assignment would box the vector anew.
        Unsafe.Unbox<Vector3>(destination) = to;
        ProcessEvent(eventInfo, destination);
    }

    // No server takes part in a fight, whatever these are called: scripts know the state machine by these names.
    public void HandleServerEvent(CharacterFSM.Event eventInfo, object? otherInfo) => fsm.processEvent(eventInfo, otherInfo);
    public void SendSkillEventToServer(SkillUseInfo useInfo) => fsm.processEvent(CharacterFSM.Event.Use_skill, null);

    public void HandleServerSkillEvent(int index, Vector3 skillPos, bool runTo)
    {
        // The new request carries no callbacks. It must be stored before the event, because
        // OnSkillEnter reads the slot's index from it.
        characterSkill.skillUseInfo = new() { skillIndex = index, runToSkillPos = runTo, skillPosition = skillPos };
        SendSkillEventToServer(characterSkill.skillUseInfo);
    }

    public bool IsCurrentState(CharacterFSM.State state) => fsm.currentState() == state;

    /// <summary>Freezes the fighter until <see cref="UnHold"/>, even if a faint ends earlier.</summary>
    public void Hold()
    {
        // Set before the event, as OnFaintEnter reads it to decide whether the faint animation
        // plays.
        isHoldState = true;
        ProcessEvent(CharacterFSM.Event.Faint);
    }

    public void UnHold()
    {
        isHoldState = false;
        ProcessEvent(CharacterFSM.Event.Faint_over);
    }

    public void SetCustomValue(string key, object value) => CustomValue[key] = value;
    /// <summary>
    /// Returns opt only for a missing key. A value stored as another type makes the cast throw: an
    /// int can't be read back as a float.
    /// </summary>
    public T GetCustomValue<T>(string key, T opt) => CustomValue.TryGetValue(key, out var value) ? (T)value : opt;

    void OnAnimatorStateEnd(string state, AnimationClip clip)
    {
        var isAttack = clip.Name.StartsWith("attack", StringComparison.Ordinal);
        switch (fsm.currentState())
        {
            // An attack clip may still be running when the machine is back in Idle, so the clip's
            // name decides that this is the end of an attack and not of idling.
            case CharacterFSM.State.Attack when isAttack:
            case CharacterFSM.State.Idle when isAttack:
                doAttackEnd?.Invoke();
                break;
            case CharacterFSM.State.Idle:
                doIdleEnd?.Invoke();
                break;
            case CharacterFSM.State.Death:
                doDeathEnd?.Invoke();
                break;
            case CharacterFSM.State.Repel:
                DoRepelEnd?.Invoke();
                break;
            case CharacterFSM.State.Skill when clip.Name.StartsWith("skill", StringComparison.Ordinal):
                // The flags go first, because doSkillEnd leads to CharacterSkill.OnSkillEndManual,
                // which sets skillIndex to -1 and sends Skill_end, and so on to OnSkillLeave.
                ClearSkillFlags();
                doSkillEnd?.Invoke();
                break;
        }
    }

    /// <summary>
    /// Clears all ten flags rather than the current one, since skillIndex may already be -1 when
    /// the state is left.
    /// </summary>
    void ClearSkillFlags()
    {
        foreach (var skill in Skills)
            animator.Set(skill, false);
    }

    void OnIdleLeave(object? obj) => characterIdle.StopIdle();

    void OnRunEnter(object? obj)
    {
        // Already close enough, he skips the run: the next event is sent from within this handler,
        // before any flag, speed or path is set.
        if (characterAttack.IsAlreadyReachAttackRange())
        {
            ProcessEvent(CharacterFSM.Event.Reach_attack_range);
            return;
        }
        animator.Set("run", true);
        // The speed applies to the whole animator, so OnRunLeave has to put it back to 1.
        animator.Speed = characterControl.animatorRate;
        characterControl.MoveWithPathFind((Vector3)obj!);
        characterVoice.PlayRunAudio();
    }

    void OnRunLeave(object? obj)
    {
        animator.Set("run", false);
        animator.Speed = 1;
        characterControl.Stop();
        characterVoice.StopRunAudio();
    }

    void OnAttackEnter(object? obj) => characterAttack.OnAttackStateEnter();

    void OnAttackLeave(object? obj)
    {
        animator.Set("attack", false);
        animator.Speed = 1;
    }

    void OnSkillEnter(object? obj)
    {
        // The index must lie between 0 and 9 here; the -1 of an idle request would throw.
        animator.Set(Skills[characterSkill.skillUseInfo.skillIndex], true);
        // This starts the cool-down, so a cast that is broken off before its release has still
        // used it up.
        characterSkill.OnSkillStateEnter();
    }

    void OnSkillLeave(object? obj)
    {
        ClearSkillFlags();
        foreach (var slot in characterSkill.skillSlots)
            if (slot.gatherEffect)
                slot.gatherEffect.Active = false; // Whenever one saw him again it would begin anew, as if the skill still came.
        // A cast that has played to its end has index -1 here, and one cut short after its release
        // has isReleased set, so neither is reported. One stopped while slot 2 still draws breath
        // is.
        if (characterSkill.skillUseInfo is { isReleased: false, skillIndex: >= 0 and var index })
            GameEvent.Ins.OnSkillBroken(this, characterSkill.skillSlots[index]);
        // CancelSkill clears the callback before calling it, so the second call through
        // InteruptSkill, after a stun for instance, doesn't repeat it.
        characterSkill.CancelSkill();
    }

    void OnFaintEnter(object? obj)
    {
        // A held fighter goes through the same state but without the faint animation.
        animator.Set("faint", !isHoldState);
        characterSkill.InteruptSkill();
    }

    void OnFaintLeave(object? obj) => animator.Set("faint", false);
    void OnStunEnter(object? obj) => BreakOff("stun", StunClip);
    void OnRepelEnter(object? obj) => BreakOff("repel", RepelClip);

    void BreakOff(string trigger, AnimationClip? clip)
    {
        // Without a clip neither the trigger nor InteruptSkill follows, so skill objects already
        // spawned stay.
        if (!clip)
            return;
        characterSkill.InteruptSkill();
        animator.Trigger(trigger);
    }

    /// <summary>
    /// Stun and repel start by trigger and have no flag to clear, so the stand animation is played
    /// directly.
    /// </summary>
    void BackToStand(object? obj) => animator.Play("stand");

    void OnDeathEnter(object? obj)
    {
        if (deathClip)
        {
            animator.Trigger("death");
            // IsThing reads the tag, so it has to be asked before the tag is changed below.
            if (!IsThing)
                characterRenderer.SetAsNormal(1);
        }
        characterVoice.PlayVoice(CharacterVoiceType.die01, true);
        Object.Tag = LayerManager.ins.deadTag;
        LayerManager.SetLayerRecursion(Object, LayerManager.ins.dead);
        if (deathClip)
            characterControl.DisableAgent();
        Object.Get<Collider>()!.Active = false;
        characterHealth.enemySelectedTrigger.Active = false;
        if (deathEffectController)
        {
            // The effect takes over from here, and speed 0 freezes the pose beneath it.
            deathEffectController.Active = true;
            animator.Speed = 0;
        }
    }

    /// <summary>
    /// A trigger that the animator hasn't consumed would stay pending and could play the death
    /// after he has left this state.
    /// </summary>
    void OnDeathLeave(object? obj) => animator.ResetTrigger("death");
}
