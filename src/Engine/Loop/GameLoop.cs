namespace Engine;

/// <summary>Runs frames in their fixed order. A window's loop and tests with a fixed clock call the same method.</summary>
public static class GameLoop
{
    /// <summary>One whole frame after <paramref name="seconds"/> of real time. Drawing takes part only when a window is open.</summary>
    public static void RunFrame(float seconds) => throw new NotImplementedException();

    /// <summary>Runs an action on the game's thread at the start of the next frame; callable from any thread.</summary>
    public static void Post(Action action) => throw new NotImplementedException();

    /// <summary>Destroys everything and sets all class-wide state of the engine back, as if the program had just started.</summary>
    public static void Reset() => throw new NotImplementedException();
}
