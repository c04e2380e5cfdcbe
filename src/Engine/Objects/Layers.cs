namespace Engine;

/// <summary>The 32 layers by name, and masks made of them.</summary>
public static class Layers
{
    public const int All = -1;

    static readonly string[] names = [.. Enumerable.Repeat("", 32)];

    /// <summary>Returns the number of a layer, or -1 for an unknown name.</summary>
    public static int Number(string name) => name == "" ? -1 : Array.IndexOf(names, name);
    public static string Name(int number) => names[number];

    /// <summary>The game names its layers once, before the first scene.</summary>
    public static void Define(int number, string name) => names[number] = name;

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Number(name) is >= 0 and var number)
                mask |= 1 << number;
        return mask;
    }
}
