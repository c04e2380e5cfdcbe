using System.Collections;
using System.Reflection;

namespace GameClient;

/// <summary>
/// Marks a static field that holds something of the signed-in player. At the sign-out it gets its first value back; a collection
/// that it began with is emptied. On a property write <c>[field: PerAccount]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class PerAccountAttribute : Attribute
{
    static List<(FieldInfo Field, object? Value)>? firstValues;

    /// <summary>Called before each sign-in; only the first call notes the values.</summary>
    public static void Remember() => firstValues ??=
    [
        .. from type in typeof(PerAccountAttribute).Assembly.GetTypes()
           from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           where !field.IsLiteral && field.IsDefined(typeof(PerAccountAttribute))
           select (field, field.GetValue(null)),
    ];

    public static void Restore()
    {
        foreach (var (field, value) in firstValues ?? [])
        {
            if (!field.IsInitOnly)
                field.SetValue(null, value);
            Empty(value);
        }
    }

    /// <summary>Empties a collection, or resets a red dot. Arrays and what nobody can change have no Clear().</summary>
    internal static void Empty(object? held)
    {
        if (held is NotifyMark mark)
            mark.Reset();
        else if (held is IEnumerable)
            held.GetType().GetMethod(nameof(IList.Clear), [])?.Invoke(held, null);
    }
}
