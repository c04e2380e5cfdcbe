namespace Engine;

/// <summary>Plays clips on any object: decoration, cameras, widgets.</summary>
public sealed class ClipPlayer : Component
{
    public AnimationClip? Clip { get; set; }
    public bool PlaysWhenShown { get; set; } = true;
    public bool Playing => throw new NotImplementedException();
    public Event Finished { get; } = new();
    public void Add(AnimationClip clip, string name) => throw new NotImplementedException();
    public AnimationClip? Find(string name) => throw new NotImplementedException();
    public void Play(string? name = null, bool forward = true) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
