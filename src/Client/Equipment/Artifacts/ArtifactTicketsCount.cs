namespace GameUI;

/// <summary>The tickets that the player has chosen for one breach.</summary>
/// <param name="allMax">The most tickets of all tiers together.</param>
public sealed class ArtifactTicketsCount(int allMax)
{
    readonly List<ItemData> chosen = [];

    public int allMax { get; } = allMax;
    public int allCount => chosen.Count;

    public int Count(ItemData ticket) => chosen.Count(other => other == ticket);

    /// <summary>One entry for each ticket, the low tier first.</summary>
    public List<ItemData> ToList() => [.. chosen.OrderBy(ticket => ticket.ID)];

    public void Add(ItemData ticket)
    {
        if (allCount < allMax && Count(ticket) < ticket.NowAmount)
            chosen.Add(ticket);
    }

    public void Remove(ItemData ticket) => chosen.Remove(ticket);

    /// <summary>Drops the tickets that the bag no longer holds.</summary>
    public void FitToBag()
    {
        foreach (var ticket in ToList())
            if (Count(ticket) > ticket.NowAmount)
                chosen.Remove(ticket);
    }
}
