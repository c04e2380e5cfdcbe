namespace Engine;

/// <summary>What the program may know of the machine it runs on.</summary>
public static class Device
{
    /// <summary>Stays the same for this player's data folder.</summary>
    public static string Id => throw new NotImplementedException();
    public static bool Online => throw new NotImplementedException();
    public static string Network => throw new NotImplementedException();

    /// <summary>0 to 1; 1 without a battery.</summary>
    public static float Battery => throw new NotImplementedException();
    public static string Clipboard { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static string ProgramDigest => throw new NotImplementedException();
    public static string Model => throw new NotImplementedException();
    public static string System => throw new NotImplementedException();
}
