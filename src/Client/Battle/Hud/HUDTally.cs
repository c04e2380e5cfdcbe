namespace Game;

/// <summary>What a fighter loses or gains through another within a moment, shown as one number that counts on in its place.</summary>
sealed class HUDTally
{
    /// <summary>The real seconds after which a hit belongs to the next number.</summary>
    const float Moment = .3f;

    HUDText? text;
    SceneObject? look;
    double begun = double.NegativeInfinity;

    /// <summary>Whether the text shows this moment, and not still the one before.</summary>
    bool isWritten;

    /// <summary>What the text tells.</summary>
    float told;

    public float Sum { get; private set; }

    /// <summary>Adds a hit. That of somebody else begins a new number, or one wouldn't see who has dealt it.</summary>
    public void Add(float value, Character? by)
    {
        if (!IsOfMoment(by))
            (Sum, isWritten, begun, By) = (0, false, Time.RealNow, by);
        Sum += value;
    }

    bool IsOfMoment(Character? by) => Time.RealNow - begun <= Moment && ReferenceEquals(by, By);

    /// <summary>Whether a greater number of another blow can still be read, in whose place this hit would write a small one.</summary>
    public bool Outshines(float value, Character? by) => IsSeen && value < told && !IsOfMoment(by);

    /// <summary>Whose blows or healing it tells of.</summary>
    public Character? By { get; private set; }

    /// <summary>Whether the number of this moment is seen.</summary>
    public bool IsRead => isWritten && IsSeen;

    /// <summary>Whether any number is seen, be it that of the moment before.</summary>
    public bool IsSeen => text && ReferenceEquals(text.Tally, this);

    /// <summary>Writes the sum.</summary>
    public void Show(SceneObject template, Place target, string number, int size)
    {
        if (IsRead && ReferenceEquals(look, template))
            text!.CountOn(number, size);
        else
        {
            if (IsSeen) // Two numbers at one fighter would seem to be for one blow.
                Pool.ReleaseHUD(text!.Object);
            (text, look) = (HUDText.Spawn(template, target, number, size, this), template);
        }
        (isWritten, told) = (IsSeen, Sum);
    }
}
