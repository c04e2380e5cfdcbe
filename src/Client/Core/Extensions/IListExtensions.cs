/*
 * Picks, swaps and shuffles list items in place, with random numbers from RandomStream.Rules.
 * Shuffle passes the whole list to ShuffleRange, which does its work through Swap.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tz4;

public static class IListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IList<T>? collection) => collection is null || collection.Count == 0;

    /// <summary>Returns the type's default for a null or empty list.</summary>
    public static T? Random<T>(this IList<T>? collection) =>
        collection.IsNullOrEmpty() ? default : collection[RandomStream.Rules.Range(0, collection.Count)];

    public static void Swap<T>(this IList<T> collection, int firstIndex, int secondIndex) =>
        (collection[firstIndex], collection[secondIndex]) = (collection[secondIndex], collection[firstIndex]);

    /// <summary>
    /// An empty list gives the end -1, so the loop does not run.
    /// </summary>
    public static void Shuffle<T>(this IList<T> list) => list.ShuffleRange(0, list.Count - 1);

    /// <summary>Both ends are included; every order is equally likely.</summary>
    public static void ShuffleRange<T>(this IList<T> list, int startIndex, int endIndex)
    {
        // Fills the last place from those still open, then shrinks the range: 0 to 2 draws from
        // three, then two. The + 1 lets an item stay put.
        for (; startIndex < endIndex; endIndex--)
            list.Swap(RandomStream.Rules.Range(startIndex, endIndex + 1), endIndex);
    }
}
