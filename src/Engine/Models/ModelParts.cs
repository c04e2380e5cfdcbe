namespace Engine;

/// <summary>The parts and looks defined by the text files in <c>figures/</c>.</summary>
sealed class ModelParts
{
    static ModelParts? current;

    readonly Dictionary<string, List<DataLine>> parts = [];
    readonly List<DataLine> defaults = [];

    ModelParts()
    {
        List<DataLine>? part = null;
        foreach (var line in DataLine.ReadFolder("figures/parts/"))
        {
            switch (line.Words[0])
            {
                case "slots":
                    Slots = line;
                    break;
                case "order":
                    Order = line.Words[1..];
                    break;
                case "defaults":
                    defaults.Add(line);
                    break;
                case "part":
                    parts[line.Words[1]] = part = [line];
                    break;
                default:
                    part!.Add(line);
                    break;
            }
        }
        foreach (var line in DataLine.ReadFolder("figures/looks/"))
            Looks[line.Words[0]] = new Look(line, this);
    }

    public static ModelParts Current => current ??= new();

    public Dictionary<string, Look> Looks { get; } = [];

    /// <summary>Names of colours, and where in a look each one stands.</summary>
    public DataLine Slots { get; } = DataLine.Parse("slots");

    /// <summary>The keys of a look that name parts.</summary>
    public string[] Order { get; } = [];

    /// <summary>The line that opens a part, followed by its shapes.</summary>
    public List<DataLine> this[string part] => parts.TryGetValue(part, out var lines) ? lines : throw new InvalidDataException($"There is no part \"{part}\"");

    /// <summary>The part that a key of a look names; a key that ends with 2 holds the same parts in the other hand.</summary>
    public static string PartOf(string key, string name) => $"{key.TrimEnd('2')}.{name}";

    /// <summary>What flies alone and is seen large. <c>great.sword</c> stands for <c>wp.sword</c>, if there is such a part.</summary>
    public string Great(string part) => $"great{part[part.IndexOf('.')..]}" is var great && parts.ContainsKey(great) ? great : part;

    /// <exception cref="InvalidDataException">The look wears a part that does not exist.</exception>
    public void Check(DataLine look)
    {
        foreach (var key in Order)
            if (look.Text(key) is { } name and not "none" && !parts.ContainsKey(PartOf(key, name)))
                throw new InvalidDataException($"{look.Source}: {look.Words[0]} has {key}={name}, but there is no part {PartOf(key, name)}");
    }

    /// <summary>Fills in the defaults for keys that a look omits.</summary>
    public void Complete(DataLine look)
    {
        foreach (var line in defaults)
            if (Fits(look, line["if"]))
                foreach (var (key, value) in line.Values)
                    if (key != "if")
                        look.Add(key, value);
        foreach (var key in Order)
            if (look.Text(key) is { } name and not "none" && parts.TryGetValue(PartOf(key, name), out var part) && part[0]["hold"] is { } hold)
                look.Add("hold", hold);
    }

    /// <summary>
    /// Tests all conditions: "key" must be present, "key:a,b" must be one of the values, and "key!a,b" must be none of them.
    /// </summary>
    public static bool Fits(DataLine look, string[]? conditions)
    {
        foreach (var condition in conditions ?? [])
        {
            var sign = condition.IndexOfAny([':', '!']);
            var holds = sign < 0 ? look.Has(condition)
                : condition[(sign + 1)..].Split(',').Contains(look.Text(condition[..sign]) ?? "") == (condition[sign] == ':');
            if (!holds)
                return false;
        }
        return true;
    }

    public static void FreeMeshes()
    {
        if (current is not null)
            foreach (var look in current.Looks.Values)
                look.FreeMeshes();
    }

    public static void Reset() => current = null;
}
