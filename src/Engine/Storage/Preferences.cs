namespace Engine;

/// <summary>Small values that outlive the program. <see cref="Save"/> is cheap and never leaves half a file.</summary>
public static class Preferences
{
    public static bool Has(string key) => throw new NotImplementedException();
    public static string GetText(string key, string otherwise = "") => throw new NotImplementedException();
    public static int GetInt(string key, int otherwise = 0) => throw new NotImplementedException();
    public static float GetFloat(string key, float otherwise = 0) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static void Remove(string key) => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
    public static void Save() => throw new NotImplementedException();
}
