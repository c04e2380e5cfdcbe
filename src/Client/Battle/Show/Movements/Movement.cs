namespace Game;

/// <summary>
/// What somebody does for a while. In each frame it adds its part to how he is seen. When it is over it adds nothing, so there is nothing to take back.
/// </summary>
abstract class Movement
{
    readonly double began = Time.Now;

    /// <summary>The seconds since it began.</summary>
    protected float Age => (float)(Time.Now - began);

    public abstract bool IsOver { get; }

    /// <summary>Whether it fades by itself below whatever he does next.</summary>
    public virtual bool GoesOn => false;

    public abstract Appearance Add(Actor actor, Appearance seen);

    /// <summary>Rises from 0 to 1 within the first seconds and falls back within the last ones.</summary>
    protected static float During(float now, float lasts, float rises, float falls) => Maths.Step(0, rises, now) * Maths.Step(lasts, lasts - falls, now);

    /// <summary>The height of a leap at a share of its way.</summary>
    protected static float Arc(float share) => 4 * share * (1 - share);
}
