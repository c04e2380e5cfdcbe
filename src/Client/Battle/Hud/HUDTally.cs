namespace Game;

/// <summary>What a fighter loses or gains through another within a moment, shown as one number that counts on in its place.</summary>
sealed class HUDTally
{
    /// <summary>The real seconds after which a hit belongs to the next number.</summary>
    const float Moment = .5f;

    HUDText? text;
    SceneObject? look;
    double begun = double.NegativeInfinity;

    /// <summary>Whether the text shows this moment, and not still the one before.</summary>
    bool isWritten;

    public float Sum { get; private set; }

    /// <summary>The largest part of the sum that came at once.</summary>
    public float Greatest { get; private set; }

    /// <summary>Whether a critical hit is part of the number, which then shows it.</summary>
    public bool IsCritical { get; private set; }

    /// <summary>Adds a hit. That of somebody else begins a new number, or one wouldn't see who has dealt it.</summary>
    public void Add(float value, bool isCritical, Character? by)
    {
        if (Time.RealNow - begun > Moment || !ReferenceEquals(by, By))
            (Sum, Greatest, IsCritical, isWritten, begun, By) = (0, 0, false, false, Time.RealNow, by);
        Sum += value;
        Greatest = Math.Max(Greatest, value);
        IsCritical |= isCritical;
    }

    /// <summary>Whether the latest hit came from the one who has the stage.</summary>
    public bool IsOfStage { get; set; }

    /// <summary>Whose blows or healing it tells of.</summary>
    public Character? By { get; private set; }

    /// <summary>Whether the number of this moment is seen.</summary>
    public bool IsRead => isWritten && IsShown;

    /// <summary>Whether any number is seen, be it that of the moment before.</summary>
    public bool IsSeen => IsShown && text!.IsSeen;

    bool IsShown => text && ReferenceEquals(text.Tally, this);

    /// <summary>Writes the sum. The number before it may be read to its end, unless this is that of the leading blow.</summary>
    /// <param name="after">The seconds until one sees the hit land.</param>
    public void Show(SceneObject template, Place target, string number, int size, bool leads, bool givesWay, float after = 0)
    {
        if (isWritten && IsShown && ReferenceEquals(look, template))
            text!.CountOn(number, size);
        else if (isWritten || leads || !IsShown)
        {
            (text, look) = (HUDText.Spawn(template, target, number, size, leads, givesWay, this, IsShown ? 0 : after), template);
            isWritten = IsShown;
        }
    }
}
