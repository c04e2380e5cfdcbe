using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Plays clips as a <see cref="StateMachine"/> directs. Clips move the <see cref="Figure"/> on or below the object, or the objects
/// that they name, and call component methods by name. A clip that is fading out fires no events.
/// </summary>
public class Animator : Component
{
    StateMachine? running;
    Figure? figure;
    Look? look;
    Pose? spare;
    ClipTargets? targets;

    /// <summary>This character's replacement clips, by slot.</summary>
    AnimationClip?[] own = [];
    int[] flags = [];

    /// <summary>A bit mask of the flags that were switched on since the transitions were last checked.</summary>
    ulong raised;
    int state;
    Playhead now;
    float fade, faded;

    /// <summary>Templates give its content path without the extension, such as "clips/fighter".</summary>
    public StateMachine? Machine { get; set; }

    /// <summary>0 freezes the pose.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether it runs on scaled game time rather than real time.</summary>
    public bool GameTime { get; set; } = true;

    /// <summary>Whether it goes on in even steps of game time, so that its events come at the same moments however often the picture is drawn.</summary>
    public bool StepsEvenly { get; set; }

    /// <summary>The clips of all slots.</summary>
    public IReadOnlyList<AnimationClip> Clips => IsReady ? [.. Enumerable.Range(0, own.Length).Select(ClipIn).OfType<AnimationClip>()] : [];

    /// <summary>The current state, or the target state during a fade.</summary>
    public string State => IsReady ? running.NameOf(state) : "";

    /// <summary>Passes of the clip so far; grows past 1 in loops.</summary>
    public float NormalizedTime => IsReady ? now.Passes : 0;
    public AnimationClip? CurrentClip => IsReady ? now.Clip : null;

    /// <summary>The clip that is fading out; it keeps playing meanwhile.</summary>
    internal AnimationClip? LeftClip { get; private set; }
    internal float LeftTime { get; private set; }

    /// <summary>The blend weight of the current clip against <see cref="LeftClip"/>.</summary>
    internal float Weight => LeftClip is null ? 1 : Maths.Step(0, fade, faded);

    /// <summary>Flags that the state machine does not know are ignored.</summary>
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

    /// <summary>The trigger stays set until a transition consumes it or a state is played by name.</summary>
    public void Trigger(string name) => Set(name, 1);
    public void ResetTrigger(string name) => Set(name, 0);

    /// <param name="at">The start position as a fraction of the clip.</param>
    public void Play(string state, float at = 0) => Fade(state, 0, at);
    public void Fade(string state, float seconds) => Fade(state, seconds, 0);

    /// <inheritdoc cref="Play"/>
    public void Fade(string name, float seconds, float at)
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

    /// <summary>Advances the animation manually. With 0 seconds it only applies pending transitions.</summary>
    public void Advance(float seconds)
    {
        if (!IsReady)
            return;
        var shown = seconds * Speed;
        GoOn(seconds);
        Show(shown, seconds);
    }

    void GoOn(float seconds)
    {
        if (!ReferenceEquals(look, figure?.Look))
        {
            look = figure?.Look;
            if (ClipIn(running!.SlotOf(state)) != now.Clip)
                Enter(state, 0, now.Passes); // The new look holds its weapon differently.
        }
        TakeWay();
        while (Speed > 0 && Run(ref seconds, out var due))
            Object.Send(due.Method, due.Argument);
    }

    /// <summary>Replaces the clip of a slot for this character only. Null restores the default clip.</summary>
    public void Replace(string slot, AnimationClip? clip)
    {
        if (!IsReady || running.FindSlot(slot) is not (>= 0 and var number))
            return;
        own[number] = clip ? clip : null;
        if (running.SlotOf(state) == number)
            Enter(state, 0);
    }

    public AnimationClip? ClipIn(string slot) => IsReady && running.FindSlot(slot) is >= 0 and var number ? ClipIn(number) : null;

    internal override void OnStep()
    {
        if (StepsEvenly && GameTime && IsReady)
            GoOn(Time.Delta);
    }

    internal override void OnMotion()
    {
        if (!StepsEvenly || !GameTime)
            Advance(GameTime ? Time.Delta : Time.RealDelta);
        else if (IsReady)
            Show(Time.Delta * Speed, Time.Delta, GameLoop.SinceStep * Speed);
    }

    /// <summary>Hiding the object restarts the animator; disabling only the component pauses it.</summary>
    internal override void OnSwitched(bool on)
    {
        if (!on && !Object.ActiveInTree)
            Restart();
    }

    /// <summary>Cloning a template copies only the settings, so the runtime state is created on first use.</summary>
    [MemberNotNullWhen(true, nameof(running))]
    bool IsReady
    {
        get
        {
            if (!ReferenceEquals(running, Machine))
            {
                running = Machine;
                figure = Object.GetBelow<Figure>(hidden: true);
                look = figure?.Look;
                own = new AnimationClip?[running?.Clips.Count ?? 0];
                flags = new int[running?.FlagCount ?? 0];
                Restart();
            }
            return running is not null;
        }
    }

    /// <summary>Returns the slot's clip or its replacement, in the variant for the figure's look.</summary>
    AnimationClip? ClipIn(int slot) => AnimationClip.For(look, own[slot]?.Name ?? running!.Clips[slot]) ?? own[slot];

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
                // A clip that does not loop restarts when its state is requested again.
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
        var clip = ClipIn(running!.SlotOf(to));
        if (clip is null)
            seconds = float.PositiveInfinity; // Without a new clip the previous one stays visible.
        if (seconds == 0)
            LeftClip = null;
        else if (now.Clip is not null && (LeftClip is null || faded > fade / 2))
            (LeftClip, LeftTime) = (now.Clip, now.Time);
        fade = seconds;
        faded = 0;
        now = new(clip, at);
        state = to;
    }

    /// <summary>Advances to the next event that is due.</summary>
    bool Run(ref float seconds, out ClipEvent due)
    {
        var (speed, left) = (Speed, seconds * Speed);
        var isDue = now.Run(ref left, out due);
        var passed = seconds * speed - left;
        faded += passed;
        LeftTime += passed;
        if (faded >= fade)
            LeftClip = null;
        seconds = left / speed;
        return isDue;
    }

    /// <param name="passed">The same time, however fast the clip runs.</param>
    /// <param name="since">How far the clips have run since their last even step.</param>
    void Show(float seconds, float passed, float since = 0)
    {
        Show(LeftClip, LeftTime + since, 1);
        Show(now.Clip, now.Time + since, Weight);
        if (figure)
            figure.Apply(seconds, passed);
    }

    void Show(AnimationClip? clip, float time, float weight)
    {
        if (clip is null)
            return;
        if (clip.ObjectTracks.Count > 0)
            (targets ??= new(Object)).Show(clip, time, weight);
        if (!figure)
            return;
        if (weight == 1)
            figure.Pose.Sample(clip, time);
        else
        {
            spare ??= new(figure.Pose.Skeleton);
            spare.Sample(clip, time);
            figure.Pose.Blend(spare, weight);
        }
    }
}
