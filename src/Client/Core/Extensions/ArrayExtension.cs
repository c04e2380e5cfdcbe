namespace Tz4;

public static class ArrayExtension
{
    /// <summary>Mixes an array a little: some orders are likelier than others.</summary>
    public static void Unset<T>(this T[] array)
    {
        for (var i = 0; i < array.Length; i++)
            array.Swap(RandomStream.Rules.Range(0, array.Length), RandomStream.Rules.Range(0, array.Length));
    }
}
