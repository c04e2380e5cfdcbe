namespace Engine;

/// <summary>The state machine of a model: flags and triggers decide which clip plays.</summary>
public class Animator : Component
{
    public float Speed { get; set; } = 1;
    public bool GameTime { get; set; } = true;
    public IReadOnlyList<AnimationClip> Clips => throw new NotImplementedException();

    public void Set(string flag, bool value) => throw new NotImplementedException();
    public void Set(string flag, int value) => throw new NotImplementedException();
    public bool GetBool(string flag) => throw new NotImplementedException();
    public int GetInt(string flag) => throw new NotImplementedException();
    public void Trigger(string name) => throw new NotImplementedException();
    public void ResetTrigger(string name) => throw new NotImplementedException();
    public void Play(string state, float at = 0) => throw new NotImplementedException();
    public void Fade(string state, float seconds) => throw new NotImplementedException();
    public void StopPlayback() => throw new NotImplementedException();

    /// <summary>Moves the pose on by hand.</summary>
    public void Advance(float seconds) => throw new NotImplementedException();

    public string State => throw new NotImplementedException();

    /// <summary>Passes of the clip so far; grows past 1 in loops.</summary>
    public float NormalizedTime => throw new NotImplementedException();
    public AnimationClip? CurrentClip => throw new NotImplementedException();

    /// <summary>Puts another clip into a slot, for this character only.</summary>
    public void Replace(string slot, AnimationClip clip) => throw new NotImplementedException();
    public AnimationClip? ClipIn(string slot) => throw new NotImplementedException();
}
