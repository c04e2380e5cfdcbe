using System.Diagnostics.CodeAnalysis;

namespace GameClient;

public static class DictionaryExt
{
    /// <summary>Returns the type's default when the key is missing.</summary>
    [return: MaybeNull]
    public static TValue Get<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dict, TKey key) =>
        dict.TryGetValue(key, out var value) ? value : default;

    /// <summary>Creates and stores a new value when the key is missing.</summary>
    public static TValue Opt<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key) where TValue : new()
    {
        if (!dict.TryGetValue(key, out var value) || value is null)
            dict[key] = value = new();
        return value;
    }
}
