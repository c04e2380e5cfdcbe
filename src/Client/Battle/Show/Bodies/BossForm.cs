namespace Game;

/// <summary>What becomes of a great demon while he fights.</summary>
[EvenSteps(false)]
public abstract class BossForm : CharacterCom
{
    /// <summary>Raised when he begins to rage more, or to take another form.</summary>
    internal Action Rages = delegate { };

    /// <summary>How much larger he has become, as a factor.</summary>
    internal abstract float Growth { get; }
}
