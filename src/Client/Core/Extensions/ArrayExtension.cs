namespace Tz4;

public static class ArrayExtension
{
    /// <summary>Shuffles an array; the shuffle is not uniform.</summary>
    public static void Unset<T>(this T[] array)
    {
        for (var i = 0; i < array.Length; i++)
            array.Swap(RandomStream.Rules.Range(0, array.Length), RandomStream.Rules.Range(0, array.Length));
    }
}
