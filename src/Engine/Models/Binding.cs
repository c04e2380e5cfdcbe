namespace Engine;

/// <summary>
/// Binds the vertices of a shape to nodes. Some skeleton names mean one pair of nodes above a height and another below it.
/// </summary>
readonly struct Binding
{
    readonly NodePair above, below;
    readonly float border;

    /// <param name="mirrored">Exchanges left and right.</param>
    /// <param name="group">The group of an onlooker.</param>
    public Binding(string[] on, bool mirrored, int group)
    {
        if (Skeleton.Figure.Borders.TryGetValue(on[0], out var line))
        {
            border = line.Number("at", 0);
            above = new(line["above"]!, name => Number(name, mirrored, group));
            below = new(line["below"]!, name => Number(name, mirrored, group));
        }
        else
            above = below = new(on, name => Number(name, mirrored, group));
    }

    /// <inheritdoc cref="NodePair.At"/>
    public (int First, int Second, float Weight) At(Vector3 point) => (point.Y > border ? above : below).At(point);

    static int Number(string name, bool mirrored, int group)
    {
        if (mirrored && name[^1] is 'L' or 'R')
            name = name[..^1] + (name[^1] == 'L' ? 'R' : 'L');
        return name switch
        {
            // Scenery has nodes of its own.
            "still" => Scenery.Still,
            "sway" => Scenery.Swaying,
            "fall" => Scenery.Falling,
            "roll" => Scenery.Rolling,
            "onlooker" => Scenery.Onlookers + group * 2,
            "hands" => Scenery.Onlookers + group * 2 + 1,
            _ => Skeleton.Figure.FindCarrier(name) is >= 0 and var node ? node : throw new InvalidDataException($"There is no node \"{name}\""),
        };
    }
}
