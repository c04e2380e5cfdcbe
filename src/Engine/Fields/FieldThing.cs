namespace Engine;

/// <summary>One part standing on a field. Colours in its line win over those of the mood.</summary>
readonly record struct FieldThing(DataLine Line, Vector3 At, float Size, float Turn)
{
    public string Part => Line.Words[0];

    /// <summary>Reads <c>tree at=x,y,z/x,y,z size=1/.8 turn=0/90</c>. The last size and turn hold for the rest.</summary>
    public static IEnumerable<FieldThing> Read(DataLine line) => line["at"]!.Select((text, i) =>
    {
        var at = DataLine.Numbers(text);
        return new FieldThing(line, new(at[0], at[1], at[2]), Each("size", 1), Each("turn", 0));

        float Each(string key, float otherwise) => line[key] is { } all ? DataLine.Number(all[Math.Min(i, all.Length - 1)]) : otherwise;
    });
}
