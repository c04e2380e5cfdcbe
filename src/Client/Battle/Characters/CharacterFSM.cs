/*
 * Decides which state a fighter is in by looking up each event against the current state in one
 * table. A permitted transition raises the old state's leave event, then changes the fields, then
 * raises the new state's enter event, all within the same call. The object passed with the event
 * reaches every handler unchanged. Death is final, since the table has no way out of it.
 */
namespace Game;

/// <summary>A fighter's state machine. Other components subscribe to the events of entering and leaving its states.</summary>
public sealed class CharacterFSM
{
    public enum State { Attack, Death, Faint, Idle, Repel, Run, Skill, Stun }

    public enum Event
    {
        Death, Enemy_miss, Faint, Faint_over, Find_enemy, Reach_attack_range, Reach_position, Repel, Repel_over,

        /// <summary>Carries the destination.</summary>
        Run_to_position,
        Skill_end, Stun, Stun_over, Use_skill,
    }

    public event Action<object?>? OnAttackEnter, OnAttackLeave, OnDeathEnter, OnDeathLeave, OnFaintEnter, OnFaintLeave, OnIdleEnter, OnIdleLeave,
        OnReachPos, OnRepelEnter, OnRepelLeave, OnRunEnter, OnRunLeave, OnSkillEnter, OnSkillLeave, OnStunEnter, OnStunLeave;

    /// <summary>
    /// The machine starts in Idle without raising OnIdleEnter. The back state starts as Attack, the
    /// enum's zero value, until a caller sets it.
    /// </summary>
    State _currentState = State.Idle, _lastState = State.Idle, _backState;

    /// <summary>Events that don't apply in the current state are ignored. Handlers may send further events.</summary>
    public void processEvent(Event events, object? obj)
    {
        if (Next(_currentState, events) is not { } next)
            return;
        // Leave handlers run before the fields change, so currentState() still gives them the
        // state being left.
        Leaving(_currentState)?.Invoke(obj);
        // Reach_attack_range also turns Run into Idle but doesn't raise this, so subscribers can
        // tell an arrival from a target in range.
        if (events == Event.Reach_position)
            OnReachPos?.Invoke(obj);
        _lastState = _currentState;
        _currentState = next;
        // This comes last so that an event sent by an enter handler is judged against the new
        // state.
        Entering(next)?.Invoke(obj);
    }

    /// <summary>
    /// A state may lead to itself: Run_to_position during Run raises OnRunLeave and OnRunEnter
    /// again with the new destination, and Stun during Stun does likewise. Run never leads straight
    /// to Attack; it ends in Idle, from where Find_enemy starts the attack. Faint yields only to
    /// Faint_over and Death.
    /// </summary>
    static State? Next(State state, Event events) => (events, state) switch
    {
        (Event.Death, not State.Death) => State.Death,
        (Event.Enemy_miss, State.Attack or State.Run) => State.Idle,
        (Event.Faint, State.Attack or State.Idle or State.Run or State.Skill) => State.Faint,
        (Event.Faint_over, State.Faint) => State.Idle,
        (Event.Find_enemy, State.Idle) => State.Attack,
        (Event.Reach_attack_range or Event.Reach_position, State.Run) => State.Idle,
        (Event.Repel, State.Attack or State.Idle or State.Run or State.Skill or State.Stun) => State.Repel,
        (Event.Repel_over, State.Repel) => State.Idle,
        (Event.Run_to_position, State.Attack or State.Idle or State.Run) => State.Run,
        (Event.Skill_end, State.Skill) => State.Idle,
        (Event.Stun, not (State.Death or State.Faint)) => State.Stun,
        (Event.Stun_over, State.Stun) => State.Idle,
        (Event.Use_skill, State.Attack or State.Idle or State.Run) => State.Skill,
        _ => null,
    };

    /// <summary>
    /// The default arm stands for Stun, so a new state needs its own arm here and in Entering.
    /// </summary>
    Action<object?>? Leaving(State state) => state switch
    {
        State.Attack => OnAttackLeave,
        State.Death => OnDeathLeave,
        State.Faint => OnFaintLeave,
        State.Idle => OnIdleLeave,
        State.Repel => OnRepelLeave,
        State.Run => OnRunLeave,
        State.Skill => OnSkillLeave,
        _ => OnStunLeave,
    };

    Action<object?>? Entering(State state) => state switch
    {
        State.Attack => OnAttackEnter,
        State.Death => OnDeathEnter,
        State.Faint => OnFaintEnter,
        State.Idle => OnIdleEnter,
        State.Repel => OnRepelEnter,
        State.Run => OnRunEnter,
        State.Skill => OnSkillEnter,
        _ => OnStunEnter,
    };

    public State currentState() => _currentState;

    /// <summary>The state before the latest transition.</summary>
    public State lastState() => _lastState;

    /// <summary>A spare state for callers; the machine itself doesn't use it.</summary>
    public State getBackState() => _backState;
    public State setBackState(State stat) => _backState = stat;

    /// <summary>
    /// GetName returns null for a value outside the enum, which gives "Unknown".
    /// </summary>
    public string stateName(State state) => Enum.GetName(state) ?? "Unknown";
}
