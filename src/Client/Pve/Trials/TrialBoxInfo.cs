namespace GameClient;

/// <summary>A reward box of a trial, which can be opened from a certain wave on.</summary>
public class TrialBoxInfo(int waveCount, int index, List<ItemAmount> items, bool opened)
{
    public readonly int WaveCount = waveCount;
    public readonly int Index = index;
    public readonly List<ItemAmount> Items = items;
    public readonly bool Opened = opened;

    public TrialBoxInfo(JObject json, int index) : this(
        json["WaveCount"].AsInt(),
        index,
        ItemAmount.ReadAmounts(json["Items"].OptArray()),
        json["Opended"].OptBool(false))
    { }
}
