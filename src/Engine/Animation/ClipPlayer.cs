namespace Engine;

/// <summary>
/// Plays clips on any object, such as decoration, cameras or widgets, relative to its initial placement. Clip events fire only when
/// playing forwards.
/// </summary>
public sealed class ClipPlayer : Component
{
    readonly Dictionary<string, AnimationClip> clips = [];
    ClipTargets? targets;
    Playhead now;
    bool forward;

    public AnimationClip? Clip { get; set; }
    public bool PlaysWhenShown { get; set; } = true;

    /// <summary>Whether it runs on scaled game time rather than real time.</summary>
    public bool GameTime { get; set; } = true;
    public bool Playing { get; private set; }

    /// <summary>Raised when the clip ends in either direction. Looping clips never raise it.</summary>
    public Event Finished { get; } = new();

    public void Add(AnimationClip clip, string name) => clips[name] = clip;
    public AnimationClip? Find(string name) => clips.GetValueOrDefault(name) ?? (Clip && Clip.Name == name ? Clip : null);

    /// <summary>Plays from the start, or backwards from the end. A clip that is already playing continues from where it is.</summary>
    /// <param name="name">Null plays <see cref="Clip"/>.</param>
    public void Play(string? name = null, bool forward = true)
    {
        var clip = name is null ? Clip : Find(name);
        if (!clip)
        {
            Log.Error($"{Object} has no clip {name} to play.", this);
            return;
        }
        if (!Playing || !ReferenceEquals(clip, now.Clip))
            now = new(clip, forward ? 0 : 1);
        else if (forward && !this.forward)
            now.PassEvents();
        this.forward = forward;
        Playing = true;
        Show();
    }

    /// <summary>The objects keep their current pose.</summary>
    public void Stop() => Playing = false;

    internal override void OnSwitched(bool on)
    {
        Playing = false;
        if (on && PlaysWhenShown && Clip)
            Play();
    }

    internal override void OnMotion()
    {
        if (!Playing)
            return;
        var seconds = GameTime ? Time.Delta : Time.RealDelta;
        if (!forward)
            now.RunBack(seconds);
        while (Playing && forward && now.Run(ref seconds, out var due))
            Object.Send(due.Method, due.Argument);
        Show();
        if (!Playing || !(forward ? now.IsAtEnd : now.IsAtStart))
            return;
        Playing = false;
        Finished.Raise();
    }

    void Show() => (targets ??= new(Object)).Show(now.Clip!, now.Time);
}
