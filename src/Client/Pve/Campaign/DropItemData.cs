namespace GameClient;

/// <summary>Something that a map may drop.</summary>
public class DropItemData
{
    public ItemData Item;

    /// <summary>In percent.</summary>
    public int Probability;
    public int Min, Max;

    /// <summary>Whether the drop is listed for the player.</summary>
    public bool IsShow;
    public bool IsBossDrop;

    /// <summary>The amount given for the first victory.</summary>
    public int FirstDrop;

    public DropItemData(JObject json)
    {
        Item = Client.Item[json["ID"].AsInt()]!;
        Probability = json["Probability"].AsInt();
        Min = json["Min"].AsInt();
        Max = json["Max"].AsInt();
        IsShow = json["IsShow"].OptBool(false);
        IsBossDrop = json["IsBossDrop"].OptBool(false);
        FirstDrop = json["FirstDrop"].OptInt(0);
    }

    public DropItemData(DropItemData data)
    {
        (Item, Probability, Min, Max) = (data.Item, data.Probability, data.Min, data.Max);
        (IsShow, IsBossDrop, FirstDrop) = (data.IsShow, data.IsBossDrop, data.FirstDrop);
    }
}
