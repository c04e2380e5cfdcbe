namespace Engine;

/// <summary>The 32 layers by name, and masks made of them.</summary>
public static class Layers
{
    public const int All = -1;

    /// <summary>The number of a layer, -1 for an unknown name.</summary>
    public static int Number(string name) => throw new NotImplementedException();
    public static string Name(int number) => throw new NotImplementedException();

    /// <summary>The game names its layers once, before the first scene.</summary>
    public static void Define(int number, string name) => throw new NotImplementedException();
    public static int Mask(params ReadOnlySpan<string> names) => throw new NotImplementedException();
}
