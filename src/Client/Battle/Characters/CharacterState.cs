using System.Runtime.CompilerServices;

namespace Game;

/// <summary>The door for all events of a fighter's state machine, and what its states do to animation and to the other parts.</summary>
public class CharacterState : CharacterCom
{
    public Animator animator;
    public AnimationClip? deathClip, runClip, faintClip, StunClip, RepelClip, ShowClip, JumpClip;
    public Component? deathEffectController;

    /// <summary>The fighter's side.</summary>
    public CharacterUnion union;
    public HeroInfo? heroInfo;
    public readonly CharacterFSM fsm = new();

    /// <summary>Called when the animation of that state has played 90 %.</summary>
    public Action? doSkillEnd, doIdleEnd, doAttackEnd, doDeathEnd, DoRepelEnd;
    public bool isHoldState;
    public AnimatorCheckEnd? animatorCheckEnd;
    public readonly Dictionary<string, object> CustomValue = [];

    readonly object destination = Vector3.Zero;

    public void ProcessEvent(CharacterFSM.Event eventInfo, object? otherInfo = null) => HandleServerEvent(eventInfo, otherInfo);

    /// <summary>For <see cref="CharacterFSM.Event.Run_to_position"/>: the destination travels in one object that is kept.</summary>
    public void ProcessEvent(CharacterFSM.Event eventInfo, Vector3 to)
    {
        Unsafe.Unbox<Vector3>(destination) = to;
        ProcessEvent(eventInfo, destination);
    }

    public void HandleServerEvent(CharacterFSM.Event eventInfo, object? otherInfo) => fsm.processEvent(eventInfo, otherInfo);
    public void SendSkillEventToServer(SkillUseInfo useInfo) => fsm.processEvent(CharacterFSM.Event.Use_skill, null);

    public void HandleServerSkillEvent(int index, Vector3 skillPos, bool runTo)
    {
        characterSkill.skillUseInfo = new() { skillIndex = index, runToSkillPos = runTo, skillPosition = skillPos };
        SendSkillEventToServer(characterSkill.skillUseInfo);
    }

    public bool IsCurrentState(CharacterFSM.State state) => fsm.currentState() == state;

    /// <summary>Freezes the fighter until <see cref="UnHold"/>, however long it has fainted.</summary>
    public void Hold()
    {
        isHoldState = true;
        ProcessEvent(CharacterFSM.Event.Faint);
    }

    public void UnHold()
    {
        isHoldState = false;
        ProcessEvent(CharacterFSM.Event.Faint_over);
    }

    public void SetCustomValue(string key, object value) => CustomValue[key] = value;
    public T GetCustomValue<T>(string key, T opt) => CustomValue.TryGetValue(key, out var value) ? (T)value : opt;
}
