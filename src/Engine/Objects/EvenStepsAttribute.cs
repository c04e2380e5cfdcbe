namespace Engine;

/// <summary>
/// Frame calls, routines and delayed calls of such components come in steps of <see cref="Time.EvenStep"/> game seconds each, however often the picture is
/// drawn and however slowly time passes. What only they decide goes the same on every machine. Subclasses inherit it, or turn it off again.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EvenStepsAttribute(bool on = true) : Attribute
{
    public bool On => on;
}
