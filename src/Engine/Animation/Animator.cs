using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Plays the clips of a model as its <see cref="StateMachine"/> says: flags and triggers lead from state to state. The clips
/// call methods of the object's components by name; one that is being left calls nothing any more.
/// </summary>
public class Animator : Component
{
    StateMachine? running;
    AnimationClip?[] clips = [];
    int[] flags = [];

    /// <summary>Flags that were switched on since the last look at the ways, a bit each.</summary>
    ulong raised;
    int state;
    Playhead now;
    float fade, faded;

    /// <summary>A model's states stand in a file of the content, "clips/fighter".</summary>
    public StateMachine? Machine { get; set; }

    /// <summary>0 freezes the pose.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Follows the game's time scale; else real time.</summary>
    public bool GameTime { get; set; } = true;

    /// <summary>Those of all slots.</summary>
    public IReadOnlyList<AnimationClip> Clips => IsReady ? [.. clips.OfType<AnimationClip>()] : [];

    /// <summary>The state it is in, or is fading to.</summary>
    public string State => IsReady ? running.NameOf(state) : "";

    /// <summary>Passes of the clip so far; grows past 1 in loops.</summary>
    public float NormalizedTime => IsReady ? now.Passes : 0;
    public AnimationClip? CurrentClip => IsReady ? now.Clip : null;

    /// <summary>Seconds since the current clip's pass began.</summary>
    internal float ClipTime => now.Time;

    /// <summary>The clip that is being left, and goes on meanwhile.</summary>
    internal AnimationClip? LeftClip { get; private set; }
    internal float LeftTime { get; private set; }

    /// <summary>How much of the current clip shows, beside the one that is being left.</summary>
    internal float Weight => LeftClip is not null && faded / fade is var t ? t * t * (3 - 2 * t) : 1;

    /// <summary>Names that the states do not ask for are ignored.</summary>
    public void Set(string flag, bool value) => Set(flag, value ? 1 : 0);

    public void Set(string flag, int value)
    {
        if (!IsReady || running.FindFlag(flag) is not (>= 0 and var number))
            return;
        if (flags[number] == 0 && value != 0)
            raised |= 1ul << number;
        flags[number] = value;
    }

    public bool GetBool(string flag) => GetInt(flag) != 0;
    public int GetInt(string flag) => IsReady && running.FindFlag(flag) is >= 0 and var number ? flags[number] : 0;

    /// <summary>Waits until a way uses it, or until a state is played by name.</summary>
    public void Trigger(string name) => Set(name, 1);
    public void ResetTrigger(string name) => Set(name, 0);

    /// <param name="at">The part of the clip to begin at.</param>
    public void Play(string state, float at = 0) => Fade(state, 0, at);
    public void Fade(string state, float seconds) => Fade(state, seconds, 0);

    void Fade(string name, float seconds, float at)
    {
        if (!IsReady)
            return;
        if (running.FindState(name) is not (>= 0 and var found))
        {
            Log.Error($"{running.Name} has no state {name}.", this);
            return;
        }
        foreach (var change in running.Changes)
            if (change.Trigger >= 0)
                flags[change.Trigger] = 0;
        raised = 0;
        Enter(found, seconds, at);
    }

    /// <summary>Breaks off what is playing: back to the state in which it started.</summary>
    public void StopPlayback()
    {
        if (IsReady)
            Enter(0, 0);
    }

    /// <summary>Moves on by hand; by 0 it only takes the state that the flags ask for.</summary>
    public void Advance(float seconds)
    {
        if (!IsReady)
            return;
        TakeWay();
        while (Speed > 0)
        {
            var speed = Speed;
            var left = seconds * speed;
            var isDue = now.Run(ref left, out var due);
            faded += seconds * speed - left;
            LeftTime += seconds * speed - left;
            if (faded >= fade)
                LeftClip = null;
            if (!isDue)
                return;
            seconds = left / speed;
            Object.Send(due.Method, due.Argument);
        }
    }

    /// <summary>Puts another clip into a slot, for this character only; none brings the slot's own one back.</summary>
    public void Replace(string slot, AnimationClip? clip)
    {
        if (!IsReady || running.FindSlot(slot) is not (>= 0 and var number))
            return;
        clips[number] = clip ? clip : running.Clips[number];
        if (running.SlotOf(state) == number)
            Enter(state, 0);
    }

    public AnimationClip? ClipIn(string slot) => IsReady && running.FindSlot(slot) is >= 0 and var number ? clips[number] : null;

    internal override void OnMotion() => Advance(GameTime ? Time.Delta : Time.RealDelta);

    /// <summary>A hidden object starts afresh when it is shown; the component alone only rests.</summary>
    internal override void OnSwitched(bool on)
    {
        if (!on && !Object.ActiveInTree)
            Restart();
    }

    /// <summary>Copies of a template bring only its settings, so all else is made when it is first needed.</summary>
    [MemberNotNullWhen(true, nameof(running))]
    bool IsReady
    {
        get
        {
            if (!ReferenceEquals(running, Machine))
            {
                running = Machine;
                clips = running is null ? [] : [.. running.Clips];
                flags = new int[running?.FlagCount ?? 0];
                Restart();
            }
            return running is not null;
        }
    }

    void Restart()
    {
        Array.Clear(flags);
        raised = 0;
        if (running is not null)
            Enter(0, 0);
    }

    void TakeWay()
    {
        foreach (var change in running!.Changes)
            if (change.Holds(state, now.Passes, flags))
            {
                // Asked for anew, a clip that has an end plays again.
                if (change.To != state || change.Trigger >= 0 || change.Asks(raised) && now.Clip is { Loops: false })
                    Enter(change.To, change.Fade);
                if (change.Trigger >= 0)
                    flags[change.Trigger] = 0;
                break;
            }
        raised = 0;
    }

    void Enter(int to, float seconds, float at = 0)
    {
        var clip = clips[running!.SlotOf(to)];
        if (clip is null)
            seconds = float.PositiveInfinity; // What was playing goes on being seen.
        if (seconds == 0)
            LeftClip = null;
        else if (now.Clip is not null && (LeftClip is null || faded > fade / 2))
            (LeftClip, LeftTime) = (now.Clip, now.Time);
        (fade, faded) = (seconds, 0);
        now = new(clip, at);
        state = to;
    }
}
