namespace Engine;

/// <summary>
/// Guesses when an input method is turning letters into characters. The window reports the keys that it takes all the same,
/// so a letter without its character means that Backspace, Enter and Escape belong to the input method too.
/// </summary>
struct Composing
{
    int letters;

    /// <summary>Takes one frame's input and tells whether its editing keys are the input method's.</summary>
    public bool Takes(int lettersPressed, bool charactersCame, bool backspace, bool escape)
    {
        var wasOpen = letters > 0;
        if (charactersCame || escape)
            letters = 0;
        else
            letters = Math.Max(0, letters + lettersPressed - (backspace ? 1 : 0));
        return wasOpen;
    }
}
