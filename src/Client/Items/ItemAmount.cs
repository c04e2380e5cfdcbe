namespace GameClient;

public class ItemAmount
{
    public ItemData Data;
    public int Amount;

    public ItemAmount(ItemData data, int amount) => (Data, Amount) = (data, amount);
    public ItemAmount(int itemID, int amount) : this(Client.Item[itemID]!, amount) { }
    public ItemAmount(ItemAmount other) : this(other.Data, other.Amount) { }

    /// <param name="ja">[item, amount]; further elements are ignored here.</param>
    public ItemAmount(JArray ja) : this(ja[0].AsInt(), ja[1].AsInt()) { }

    /// <param name="jo">{"ID", "Amount"}</param>
    public ItemAmount(JObject jo) : this(jo["ID"].AsInt(), jo["Amount"].AsInt()) { }

    /// <param name="pairs">[[item, amount], …]</param>
    public static List<ItemAmount> ReadAmounts(JArray pairs) => pairs.ToList(pair => new ItemAmount(pair.AsArray()));

    /// <summary>The player has at least this many.</summary>
    public bool IsHeld => Data.NowAmount >= Amount;

    /// <summary>Returns the icon with the amount on it.</summary>
    public ItemIcon GetIcon() => new(Data.Icon) { Amount = Amount };

    public JArray ToArray() => [Data.ID, Amount];
    public JObject ToJosn() => new() { ["ID"] = Data.ID, ["Amount"] = Amount };
}
