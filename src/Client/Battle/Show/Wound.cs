namespace Game;

/// <summary>All that the blow of a <see cref="Beat"/> takes from somebody.</summary>
sealed class Wound(Actor of)
{
    public Actor Of => of;
    public float Damage { get; private set; }

    /// <summary>How heavy its heaviest hit was, from 0 to 1.</summary>
    public float Weight { get; private set; }
    public bool IsCritical { get; private set; }

    public void Add(float damage, float weight, bool isCritical) =>
        (Damage, Weight, IsCritical) = (Damage + damage, Math.Max(Weight, weight), IsCritical || isCritical);
}
