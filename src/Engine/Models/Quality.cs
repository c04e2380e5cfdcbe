namespace Engine;

/// <summary>The quality settings for drawing models.</summary>
public static class Quality
{
    public const int Highest = 3;
    const int WatchedFrames = 120;

    /// <summary>How many watched times must pass without trouble before the first try of a higher level.</summary>
    const int FirstPatience = 15;

    static int level, wanted, frames, slow, calm, patience;
    static bool hasCard = true;

    static Quality() => Reset();

    /// <summary>How finely models are built: 1 for a single one on a page, .6 for a fight, .45 for slow machines.</summary>
    public static float Detail { get; set; }
    public static bool Outlines { get; set; }

    /// <summary>Whether figures throw shadows; without them a dark spot still lies under each.</summary>
    public static bool Shadows { get; set; }

    /// <summary>Whether edges of models are softened.</summary>
    public static bool Smooth { get; set; }

    /// <summary>Whether light falls on each pixel of a model rather than only on the corners of its triangles, which shows from near.</summary>
    internal static bool LightsPixels(bool isClose) => isClose ? hasCard || level > 1 : hasCard && level > 2;

    /// <summary>
    /// The level from 1 to 3. It drops while frames with models are slow and rises again to what was set when they have long been fast.
    /// Each further try waits twice as long, so that it does not swing on a slow machine.
    /// </summary>
    public static int Level
    {
        get => level;
        set
        {
            wanted = Math.Clamp(value, 1, Highest);
            patience = FirstPatience;
            Use(wanted);
        }
    }

    static void Use(int newLevel)
    {
        level = newLevel;
        (frames, slow, calm) = (0, 0, 0);
        Smooth = level > 2 && hasCard;
        Outlines = Shadows = level > 1;
    }

    /// <summary>
    /// Where the processor draws, leaves edges hard at all levels and lights models more coarsely. Soft edges would take it half of a fight's frame.
    /// </summary>
    internal static void SuitDriver()
    {
        hasCard = !Driver.DrawsByProcessor;
        Smooth &= hasCard;
    }

    /// <summary>Records a frame time. The level drops when three quarters of a two-second window were slow.</summary>
    internal static void Watch(float seconds)
    {
        if (wanted == 1 || !SeesModels())
            return;
        if (seconds > 1.5f / App.FrameRate)
            slow++;
        if (++frames < WatchedFrames)
            return;
        Judge();
        (frames, slow) = (0, 0);
    }

    static void Judge()
    {
        if (slow > WatchedFrames * 3 / 4)
        {
            Use(Math.Max(level - 1, 1));
        }
        else if (slow > WatchedFrames / 4)
        {
            calm = 0;
        }
        else if (++calm >= patience && level < wanted)
        {
            patience *= 2;
            Use(level + 1);
        }
        else if (calm >= patience)
        {
            // The chosen level has held, so the next slow moment is a new one.
            patience = FirstPatience;
        }
    }

    static bool SeesModels()
    {
        foreach (var renderer in Renderer.All)
            if (renderer.IsVisible && renderer is ModelRenderer)
                return true;
        return false;
    }

    internal static void Reset() => (Detail, Level) = (.6f, Highest);
}
