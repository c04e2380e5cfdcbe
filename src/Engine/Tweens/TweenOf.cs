/*
 * Adds typed end values to Tween; subclasses supply Current, through which either end can be
 * captured from the live state.
 */
namespace Engine;

/// <summary>A tween between two values of a type.</summary>
public abstract class Tween<T> : Tween
{
    public T From { get; set; }
    public T To { get; set; }
    public abstract T Current { get; set; }

    public override void StartFromCurrent() => From = Current;
    public override void EndAtCurrent() => To = Current;

    /// <summary>
    /// Equal ends count as no values, as when neither was set.
    /// </summary>
    private protected override bool HasValues => !EqualityComparer<T>.Default.Equals(From, To);
}
