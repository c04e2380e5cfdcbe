namespace Engine;

/// <summary>
/// Moves one value along a curve. Switched on it runs, at its end it switches itself off and then calls its finish actions.
/// </summary>
public abstract class Tween : Component
{
    public float Duration { get; set; } = 1;
    public float Delay { get; set; }
    public Curve? Curve { get; set; }
    public TweenMode Mode { get; set; }

    /// <summary>A number by which several tweens are played together.</summary>
    public int Group { get; set; }

    /// <summary>Follows the game's time scale; else real time.</summary>
    public bool GameTime { get; set; }
    public Event Finished { get; } = new();

    /// <summary>How far it is, 0 to 1, before the curve.</summary>
    public float Factor { get; set; }
    public bool IsForward { get; protected set; } = true;

    /// <summary>Goes on from where it stands.</summary>
    public void Play(bool forward = true) => throw new NotImplementedException();

    /// <summary>Shows the first value; the next play starts at its own beginning.</summary>
    public void Reset() => throw new NotImplementedException();
    public void Sample(float factor, bool finished) => throw new NotImplementedException();

    /// <summary>Starts a tween of this kind on an object, making it when there is none.</summary>
    public static T Begin<T>(SceneObject on, float duration) where T : Tween => throw new NotImplementedException();

    public virtual void StartFromCurrent() { }
    public virtual void EndAtCurrent() { }

    /// <summary>Shows the value at an eased factor, which may lie outside 0 to 1.</summary>
    protected abstract void Show(float eased, bool finished);
}
