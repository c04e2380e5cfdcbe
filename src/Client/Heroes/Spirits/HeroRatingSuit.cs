namespace GameClient;

/// <summary>The spirit stones needed to advance from a rating.</summary>
public class HeroRatingSuit(SqliteDataReader reader)
{
    public readonly List<SpiritSlot> Slots = [.. reader.GetNumbered("SpiritStone{0}_ID", 6).Select(stone => new SpiritSlot(
        stone.Value, reader.GetValue<int>($"SpiritStone{stone.Number}_Amount"), reader.GetValue<int>($"SpiritStone{stone.Number}_Level")))];
}
