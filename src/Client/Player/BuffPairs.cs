/*
 * Turns the buff text of a table row into BuffInfo objects: null or empty text gives an empty
 * list, while a pair without a level or with a non-number throws.
 */
namespace GameClient;

/// <summary>Buffs as tables list them: "skill|level,skill|level".</summary>
static class BuffPairs
{
    public static List<BuffInfo> Read(string? text)
    {
        var buffs = new List<BuffInfo>();
        foreach (var pair in (text ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var numbers = pair.Split('|');
            buffs.Add(new(Number(numbers[0])) { Level = Number(numbers[1]) });
        }
        return buffs;
    }

    static int Number(string text) => int.Parse(text);
}
