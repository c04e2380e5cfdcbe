namespace Engine;

/// <summary>
/// Guesses whether an input method is composing. The window still reports the keys that it consumes, so a letter key without a
/// character means that Backspace, Enter and Escape belong to the input method too.
/// </summary>
struct Composing
{
    int letters;

    /// <summary>Reads one frame's input and returns whether its editing keys belong to the input method.</summary>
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
