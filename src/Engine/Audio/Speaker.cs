namespace Engine;

/// <summary>The sound of the whole program.</summary>
public static class Speaker
{
    public static float Volume { get; set; } = 1;
    public static bool Works => throw new NotImplementedException();
}
